import QtQuick
import Zorna.Construction
import Zorna.Kit
import Zorna.Prices

// A `CostPanel`, the name at the left and the value at the right.
Item {
    property var cost

    implicitWidth: parent ? parent.width : 0
    implicitHeight: Math.max(name.height, value.height) + Theme.small
    Accessible.role: Accessible.StaticText
    Accessible.name: cost.name + " " + cost.value.spoken

    Label {
        id: name
        anchors {
            left: parent.left
            right: value.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        text: cost.name
        textFormat: Text.PlainText
        lineHeight: 1
    }
    Price {
        id: value
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        price: cost.value
        size: Theme.textSize
    }
}
