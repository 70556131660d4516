import QtQuick
import Zorna.Kit

// Darkens everything but one place.
Item {
    id: effect

    property rect lit
    property real corner: Theme.sheetRadius
    property color shade: Qt.alpha(Theme.space, 0.8)
    // The width of a frame that covers the screen; what is inside it stays light.
    readonly property real reach: 2 * Math.max(width, height)
    readonly property bool hasTarget: lit.width > 0

    signal spotlightClicked
    signal overlayClicked

    clip: true

    component Place: Pressable { anchors.fill: parent; activeFocusOnTab: false; Accessible.ignored: true }

    Place { onClicked: effect.overlayClicked() }
    Rectangle { anchors.fill: parent; visible: !effect.hasTarget; color: effect.shade }
    Rectangle {
        x: effect.lit.x - effect.reach
        y: effect.lit.y - effect.reach
        width: effect.lit.width + 2 * effect.reach
        height: effect.lit.height + 2 * effect.reach
        visible: effect.hasTarget
        radius: effect.reach + effect.corner
        color: "transparent"
        border { width: effect.reach; color: effect.shade }
    }
    Light {
        anchors.fill: frame
        visible: effect.hasTarget
        radius: effect.corner
        reach: 12
        color: Qt.alpha(Theme.chosen, 0.35)
    }
    Rectangle {
        id: frame
        x: effect.lit.x
        y: effect.lit.y
        width: effect.lit.width
        height: effect.lit.height
        visible: effect.hasTarget
        radius: effect.corner
        color: "transparent"
        border { width: 2; color: Theme.heading }
        Place { onClicked: effect.spotlightClicked() }
    }
}
