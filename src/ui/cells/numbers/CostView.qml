import QtQuick
import Zorna.Images
import Zorna.Kit

// What something takes of one resource. What is missing is red, and a line shows how much of it is there.
Item {
    id: cost

    property alias sprite: sign.name
    property alias amount: value.text
    // How much of it is there, from 0 to 1.
    property real share: 1
    property color color: share < 1 ? Theme.hostileText : Theme.heading

    implicitWidth: value.x + value.implicitWidth
    implicitHeight: Math.max(sign.height, value.height) + 8

    Sprite { id: sign; anchors.verticalCenter: value.verticalCenter; size: 20 }
    Figure {
        id: value
        anchors { left: sign.right; leftMargin: Theme.small; right: parent.right }
        color: cost.color
        font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 11
        Accessible.name: text
    }
    Rectangle {
        anchors { left: value.left; top: value.bottom; topMargin: 4 }
        width: value.contentWidth
        height: 2
        radius: 1
        visible: cost.share < 1
        color: Theme.hairline
        Rectangle { width: parent.width * cost.share; height: parent.height; radius: 1; color: Theme.hostile }
    }
}
