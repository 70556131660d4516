import QtQuick
import QtQuick.Window
import Zorna.Kit

// Stands at the bottom, under the thumb: what is chosen so far, and below it the one button that says the next step.
Rectangle {
    id: dock

    default property alias content: rows.data
    readonly property color ground: Theme.surface
    property alias spacing: rows.spacing
    // Beyond this what is in it stops growing.
    property real widest: Theme.readableWidth
    // There every line counts, and some of what it holds stands beside the button.
    readonly property bool isLow: Window.height < Theme.lowWindow
    // How much of the screen it takes.
    readonly property real space: rows.height + (isLow ? 2 * Theme.medium : Theme.large + Theme.huge)

    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; bottomMargin: -radius }
    height: space + radius
    radius: Theme.sheetRadius
    border { width: 1; color: Theme.hairline }
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.raised }
        GradientStop { position: 0.7; color: Theme.surface }
    }

    // What is behind it takes no taps through it.
    MouseArea { anchors.fill: parent }
    Column {
        id: rows
        anchors {
            horizontalCenter: parent.horizontalCenter
            top: parent.top
            topMargin: dock.isLow ? Theme.medium : Theme.large
        }
        // Its edges are those of the column above it.
        width: Math.min(parent.width - 2 * Theme.large, dock.widest)
        spacing: Theme.medium
    }
}
