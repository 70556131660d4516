import QtQuick
import Zorna.Images
import Zorna.Kit

// One of a few things to choose from, by its sign and name.
Toggle {
    id: tile

    property alias sprite: sign.name
    property alias textKey: caption.textKey
    property alias text: caption.text
    // The texts of all tiles in the row, which share one size.
    property string rowText: caption.text
    // A name that is too long becomes smaller instead of breaking into lines.
    property bool inOneLine: false

    implicitWidth: 84
    implicitHeight: Math.max(76, sign.height + caption.implicitHeight + 2 * Theme.medium + Theme.small)
    Accessible.name: caption.text

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: tile.isOn ? Theme.plainFace : tile.pressed || tile.hovered ? Theme.hoverLight : "transparent"
        border {
            width: tile.isOn || tile.activeFocus ? 2 : 1
            color: tile.isOn || tile.activeFocus ? Theme.chosen : Theme.hairline
        }
    }
    Sprite {
        id: sign
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.medium }
        size: 26
        color: tile.isOn ? Theme.heading : Theme.label
    }
    WidestWord { id: word; text: tile.rowText; font: caption.font }
    Label {
        id: caption
        anchors {
            left: parent.left
            right: parent.right
            top: sign.bottom
            margins: Theme.tiny
            topMargin: Theme.small
        }
        horizontalAlignment: Text.AlignHCenter
        color: tile.isOn ? Theme.heading : Theme.label
        font {
            pixelSize: Math.max(8, Math.min(Theme.labelSize, Math.floor(width / word.width)))
            weight: Font.DemiBold
        }
        fontSizeMode: tile.inOneLine ? Text.HorizontalFit : Text.FixedSize
        minimumPixelSize: 9
        lineHeight: 1.05
        wrapMode: Text.WordWrap
    }
}
