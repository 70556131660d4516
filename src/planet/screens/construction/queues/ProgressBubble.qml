import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Kit

// A queue. Its ring leads to the page of what is built, and its arrow unfolds the orders that come afterwards.
ProgressBubbleBase {
    id: bubble

    implicitWidth: parent ? parent.width : 0
    implicitHeight: head.height + (isOpen ? queue.height : 0)
    visible: false
    timerTotal: total.timer
    queueItem: QueueItem {}
    queue: queue

    Pressable {
        id: head
        width: parent.width - arrow.width
        height: Math.max(68, what.height + there.height + Theme.huge)
        Accessible.name: [bubble.build.name, bubble.level, bubble.build.time].join(" ")
        onClicked: bubble.OnQueuePressed()

        Ring { id: ring; anchors.verticalCenter: parent.verticalCenter; build: bubble.build; time: "" }
        Figure {
            id: what
            anchors {
                left: ring.right
                leftMargin: Theme.medium
                right: time.left
                rightMargin: Theme.small
                bottom: parent.verticalCenter
                bottomMargin: 2
            }
            text: bubble.build.name
            textFormat: Text.PlainText
            color: Theme.heading
            font {
                family: Theme.fontFamily
                pixelSize: head.width < 260 ? Theme.textSize : Theme.headingSize
                weight: Font.DemiBold
            }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.detailSize
        }
        Figure {
            id: there
            anchors { left: what.left; top: parent.verticalCenter; topMargin: 5 }
            text: bubble.level
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
        Figure {
            id: time
            anchors { right: parent.right; baseline: what.baseline }
            text: bubble.build.time
            color: ring.color
            font { pixelSize: what.font.pixelSize; weight: Font.DemiBold }
        }
        Row {
            anchors { right: parent.right; verticalCenter: there.verticalCenter }
            visible: bubble.queueSize > 0
            spacing: 6
            Icon { anchors.verticalCenter: parent.verticalCenter; glyph: Glyphs.fast; size: 11 }
            Figure { text: bubble.queueSize; font { pixelSize: Theme.detailSize; weight: Font.DemiBold } }
            Countdown { id: total; color: Theme.label; font.weight: Font.Normal }
        }
        FocusRing {}
    }
    Pressable {
        id: arrow
        anchors.right: parent.right
        width: Theme.touch - Theme.small
        height: head.height
        visible: bubble.queueSize > 0
        nameKey: "BuildMenu.Queue"
        Accessible.name: [name, bubble.queueSize, total.text].join(" ")
        Accessible.checkable: bubble.isOpen
        Accessible.checked: bubble.isOpen
        onClicked: bubble.ToggleQueue(!bubble.isOpen)
        Icon {
            anchors.centerIn: parent
            glyph: bubble.isOpen ? Glyphs.up : Glyphs.down
            size: Theme.detailSize
        }
        FocusRing {}
    }
    Column { id: queue; y: head.height; width: parent.width; visible: bubble.isOpen }
}
