import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// Ships, defences or a resource with one or two numbers, which stand under each other from row to row.
Item {
    id: row

    property unitFace unit
    // How many units were lost. This stands left of the last number.
    property string change
    property color changeColor: Theme.hostileText
    property alias value: value.text
    // The width of the numbers' column: that of the widest number of the list.
    property real column: 66 * Theme.textScale

    implicitHeight: Math.max(34, name.height + Theme.medium)
    Accessible.role: Accessible.ListItem
    Accessible.name: [unit.name, row.change, value.text].filter(Boolean).join(" ")

    Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; name: row.unit.sprite; size: 22 }
    Label {
        id: name
        anchors {
            left: sign.right
            leftMargin: Theme.medium
            right: change.visible ? change.left : value.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        text: row.unit.name
        lineHeight: 1.1
        Accessible.ignored: true
    }
    Figure {
        id: change
        anchors { right: value.left; rightMargin: Theme.small; verticalCenter: parent.verticalCenter }
        width: row.column
        horizontalAlignment: Text.AlignRight
        visible: text
        text: row.change
        color: row.change === "0" ? Theme.off : row.changeColor
        font.weight: Font.DemiBold
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 10
        Accessible.ignored: true
    }
    Figure {
        id: value
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: row.column
        horizontalAlignment: Text.AlignRight
        text: row.unit.amountText
        color: Theme.heading
        font.weight: Font.DemiBold
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 10
        Accessible.ignored: true
    }
}
