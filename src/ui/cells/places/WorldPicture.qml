import QtQuick
import Zorna.Cells
import Zorna.Images

// A planet or moon alone, without its marks.
Item {
    id: picture

    property worldFace world
    property real size: 96

    implicitWidth: size
    implicitHeight: size

    Planet { visible: !skin.active; look: picture.world.look; size: picture.size }
    Loader {
        id: skin
        anchors { fill: parent; margins: picture.size * 0.07 }
        active: picture.world.skin !== undefined
        sourceComponent: RoundPicture { image: picture.world.skin }
    }
}
