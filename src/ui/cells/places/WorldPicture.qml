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

    // The planet itself is shown where its skin cannot be.
    Planet {
        visible: !skin.active || skin.item.status === RemoteImageBase.Missing
        look: picture.world.look
        size: picture.size
    }
    Loader {
        id: skin
        anchors.fill: parent
        active: picture.world.skin !== undefined
        sourceComponent: RoundPicture { placeholder: ""; image: picture.world.skin }
    }
}
