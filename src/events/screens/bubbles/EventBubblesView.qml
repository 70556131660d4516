import QtQuick
import Zorna.Events
import Zorna.Kit

EventBubblesBase {
    id: bubbles

    implicitWidth: column.width
    implicitHeight: column.height

    // Where there is no room for all bubbles below each other, some stand beside the others.
    Flow {
        id: column
        flow: Flow.TopToBottom
        height: bubbles.parent ? Math.max(1, bubbles.parent.height) : implicitHeight
        spacing: Theme.medium
        Repeater {
            model: bubbles.events
            InGameEventProgressBubble {
                event: modelData
                timed: column.height >= 76
                onClicked: bubbles.Open(index)
            }
        }
    }
}
