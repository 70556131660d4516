import QtQuick
import Zorna.Kit

// Darkens the space behind a screen full of texts, also behind the header above it. On a tablet the texts stand on a
// ground of their own, with space on both sides.
Item {
    id: shade

    // How much wider the widest part of the screen is than a column of text.
    property real factor: 1.2
    readonly property real edge: Theme.edgeOf(width, factor) - Theme.vast
    readonly property bool hasGround: edge > Theme.vast && height > Theme.lowWindow + 200

    anchors { fill: parent; topMargin: -200 }
    opacity: 0.72

    Rectangle {
        anchors.fill: parent
        color: Theme.space
        opacity: shade.hasGround ? 0.3 : 1
    }
    Rectangle {
        x: shade.edge
        y: 200
        width: parent.width - 2 * x
        height: parent.height - y + radius
        visible: shade.hasGround
        // There is no frame, as it would be cut where a list fades out.
        radius: Theme.sheetRadius
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.surface }
            GradientStop { position: 1; color: Theme.space }
        }
    }
}
