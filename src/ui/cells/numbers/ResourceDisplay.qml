import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// What something takes of one resource. What is missing is red, and a line shows how much of it is there.
Item {
    id: view

    property costFace cost
    readonly property bool isMissing: cost.share < 1
    // Too narrow for both beside each other, it has the sign above the amount.
    readonly property bool isNarrow: width < 76

    implicitWidth: sign.width + Theme.small + Math.ceil(whole.advanceWidth)
    implicitHeight: Math.max(sign.height, value.y + value.height) + (gain.visible ? gain.height : 8)
    Accessible.role: Accessible.StaticText
    Accessible.name: cost.name + " " + cost.amount + (cost.gain ? " (" + cost.gain + ")" : "")

    Sprite {
        id: sign
        y: view.isNarrow ? 0 : (value.height - height) / 2
        name: view.cost.sprite
        size: 20
    }
    TextMetrics {
        id: whole
        text: value.text
        font { family: Theme.figuresFamily; pixelSize: Theme.headingSize; weight: Font.DemiBold }
    }
    UnifiedText {
        id: value
        x: view.isNarrow ? 0 : sign.width + Theme.small
        y: view.isNarrow ? sign.height + 2 : 0
        // The next sign stands apart.
        width: parent.width - x - (view.width < 100 && !view.isNarrow ? Theme.tiny : 0)
        text: view.cost.amount
        color: view.isMissing ? Theme.hostileText : view.cost.gain ? Theme.good : Theme.heading
        font { family: Theme.figuresFamily; pixelSize: Theme.headingSize; weight: Font.DemiBold }
        minimumPixelSize: 11
        lineHeight: 1
        wrapMode: Text.NoWrap
        Accessible.ignored: true
    }
    Figure {
        id: gain
        anchors { left: value.left; top: value.bottom }
        visible: text && text !== view.cost.amount
        text: view.cost.gain
        color: Theme.good
        font.pixelSize: Theme.detailSize
        Accessible.ignored: true
    }
    Rectangle {
        anchors { left: value.left; top: value.bottom; topMargin: 4 }
        width: value.contentWidth
        height: 2
        radius: 1
        visible: view.isMissing
        color: Theme.hairline
        Rectangle { width: parent.width * view.cost.share; height: parent.height; radius: 1; color: Theme.hostile }
    }
}
