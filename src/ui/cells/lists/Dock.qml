import QtQuick
import QtQuick.Window
import Zorna.Kit

// A panel at the bottom, under the thumb: what is chosen so far, and below it the one button of the next step.
Rectangle {
    id: dock

    default property alias content: rows.data
    readonly property color ground: Theme.surface
    property alias spacing: rows.spacing
    // The greatest width of the content.
    property real widest: Theme.readableWidth
    // In low windows every line counts, and some of the content stands beside the button.
    readonly property bool isLow: Window.height < Theme.lowWindow
    // How much of the screen's height the dock takes.
    readonly property real space: rows.height + (isLow ? 2 * Theme.medium : Theme.large + Theme.huge)

    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; bottomMargin: -radius }
    height: space + radius
    radius: Theme.sheetRadius
    border { width: 1; color: Theme.hairline }
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.raised }
        GradientStop { position: 0.7; color: Theme.surface }
    }

    // A tap on the dock does not reach what is behind it.
    MouseArea { anchors.fill: parent }
    Column {
        id: rows
        anchors {
            horizontalCenter: parent.horizontalCenter
            top: parent.top
            topMargin: dock.isLow ? Theme.medium : Theme.large
        }
        // The content has the same edges as the column above the dock.
        width: Math.min(parent.width - 2 * Theme.large, dock.widest)
        spacing: Theme.medium
    }
}
