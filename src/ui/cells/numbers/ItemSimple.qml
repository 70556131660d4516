import QtQuick
import Zorna.Images
import Zorna.Kit

// A tile of one thing: its sign, or its picture from afar, and below it a number or a name.
Item {
    id: tile

    property alias sprite: sign.name
    // A picture in place of the sign.
    property var image
    property alias value: value.text
    property alias label: value
    property real size: 36

    implicitWidth: 84
    implicitHeight: (value.text ? value.y + value.height : sign.y + size) + Theme.medium

    Sprite {
        id: sign
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.medium
        visible: !tile.image
        size: tile.size
        color: Theme.text
    }
    Loader {
        anchors.fill: sign
        active: tile.image !== undefined
        sourceComponent: RemoteImage { image: tile.image }
    }
    Label {
        id: value
        anchors { left: parent.left; right: parent.right; margins: 6 }
        y: sign.y + tile.size + Theme.small
        horizontalAlignment: Text.AlignHCenter
        textFormat: Text.PlainText
        color: Theme.heading
        font { pixelSize: Theme.detailSize; weight: Font.Medium }
        lineHeight: 1.1
        maximumLineCount: 2
        elide: Text.ElideRight
    }
}
