import QtQuick
import Zorna.Kit

// Darkens the space behind a screen full of texts, also behind the header above it. Beside the texts of a tablet space
// stays bright.
Rectangle {
    id: shade

    readonly property color edge: Qt.alpha(Theme.space, width > 2 * beside ? 1 - Math.min(0.8, beside / 200) : 1)
    readonly property real beside: Theme.edgeOf(width, 1.4) - Theme.large

    anchors { fill: parent; topMargin: -200 }
    opacity: 0.72
    gradient: Gradient {
        orientation: Gradient.Horizontal
        GradientStop { position: 0; color: shade.edge }
        GradientStop { position: 0.25; color: Theme.space }
        GradientStop { position: 0.75; color: Theme.space }
        GradientStop { position: 1; color: shade.edge }
    }
}
