import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// A type of wrecked ships: how many there are, and how long their repair takes or how many are ready.
Item {
    id: line

    property unitFace unit
    property string detail
    // How many ships are ready; below 0 when none are being repaired.
    property real ready: -1
    property bool last: false
    readonly property bool repairing: ready >= 0

    implicitHeight: Math.max(48, name.height + Theme.large)
    Accessible.role: Accessible.ListItem
    Accessible.name: unit.name + " " + (repairing ? detail + " / " : "") + unit.amountText
        + (repairing ? "" : ", " + detail)

    Sprite {
        id: sign
        anchors.verticalCenter: parent.verticalCenter
        name: line.unit.sprite
        size: 28
        color: line.ready > 0 ? Theme.good : Theme.label
    }
    Label {
        id: name
        anchors {
            left: sign.right
            leftMargin: Theme.medium
            right: numbers.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        text: line.unit.name
        lineHeight: 1.1
        Accessible.ignored: true
    }
    Row {
        id: numbers
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        layoutDirection: line.repairing ? Qt.RightToLeft : Qt.LeftToRight
        Figure {
            text: (line.repairing ? " / " : "") + line.unit.amountText
            color: Theme.heading
            font.weight: Font.DemiBold
            Accessible.ignored: true
        }
        Figure {
            width: line.repairing ? implicitWidth : Math.max(72, implicitWidth + Theme.medium)
            horizontalAlignment: Text.AlignRight
            text: line.detail
            color: line.ready > 0 ? Theme.good : Theme.label
            font.weight: line.repairing ? Font.DemiBold : Font.Normal
            Accessible.ignored: true
        }
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 1
        visible: !line.last
        color: Theme.hairline
    }
    Rectangle {
        anchors.bottom: parent.bottom
        visible: line.ready > 0
        width: parent.width * Math.min(1, line.ready / line.unit.amount)
        height: 2
        color: Theme.good
    }
}
