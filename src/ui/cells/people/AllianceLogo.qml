import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// An alliance's picture, or its sign while there is none.
Rectangle {
    id: logo

    property real size: 48
    property alias picture: picture

    implicitWidth: size
    implicitHeight: size
    radius: size * 0.28
    color: Theme.plainFace

    Sprite {
        anchors.centerIn: parent
        visible: picture.status !== RemoteImageBase.Shown
        name: "alliance"
        size: Math.round(logo.size * 0.6)
        color: Theme.label
    }
    RoundPicture {
        id: picture
        // All of it is seen, whatever its proportions.
        anchors.centerIn: parent
        width: logo.size * Math.min(1, Math.abs(aspect))
        height: logo.size / Math.max(1, aspect)
        placeholder: ""
        radius: Math.min(width, height) * 0.28
    }
}
