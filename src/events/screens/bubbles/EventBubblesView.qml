import QtQuick
import Zorna.Events
import Zorna.Kit

EventBubblesBase {
    id: bubbles

    implicitWidth: column.width
    implicitHeight: column.height

    Column {
        id: column
        spacing: Theme.medium
        Repeater {
            model: bubbles.events
            InGameEventProgressBubble { event: modelData; onClicked: bubbles.Open(index) }
        }
    }
}
