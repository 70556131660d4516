import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// A resource in a row of them: how much there is, and how full its storage. A tap opens what there is to say of it. A
// `UnifiedTextGroup` around the row keeps its amounts at one size.
Pressable {
    id: cell

    property resourceFace resource
    property bool open: false
    readonly property color tone: Theme[resource.tone]

    implicitWidth: 52
    implicitHeight: Math.max(Theme.touch, amount.y + amount.height + 9)
    nameKey: resource.share >= 1 ? "Storage.Full" : ""
    Accessible.name: [resource.name, resource.amount, name].filter(Boolean).join(" ")

    PressableFace {
        anchors.margins: 1
        radius: Theme.medium
        color: cell.open ? Theme.chosenFace : cell.pressed ? Theme.hoverLight : "transparent"
    }
    Sprite { anchors.horizontalCenter: parent.horizontalCenter; y: 4; name: cell.resource.sprite; size: 16 }
    UnifiedText {
        id: amount
        anchors { left: parent.left; right: parent.right; margins: cell.width < cell.implicitWidth ? 2 : 5 }
        y: 23
        horizontalAlignment: Text.AlignHCenter
        text: cell.resource.amount
        color: cell.resource.tone === "chosen" ? Theme.heading : cell.resource.tone === "hostile" ? Theme.hostileText
            : cell.tone
        font { family: Theme.figuresFamily; pixelSize: Theme.detailSize; weight: Font.DemiBold }
        minimumPixelSize: 9
        wrapMode: Text.NoWrap
    }
    Rectangle {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 3 }
        visible: cell.resource.share >= 0
        width: Math.min(34, parent.width - 8)
        height: 3
        radius: 1.5
        color: Theme.hairline
        Rectangle { width: parent.width * cell.resource.share; height: parent.height; radius: 1.5; color: cell.tone }
    }
}
