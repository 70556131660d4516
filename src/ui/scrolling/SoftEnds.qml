import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// Lets a list fade into its ground where it goes on, so that no letter is cut in half. Every `ScrollBar` brings this
// along; a view without one names it: `BoundedScrollRect { SoftEnds {} }`. A surface says its colour as `ground`,
// otherwise the ground is space.
Item {
    id: ends

    property BoundedScrollRect scrollRect: parent
    readonly property color ground: groundOf(scrollRect)
    readonly property bool sideways: !scrollRect.vertical
    readonly property real size: sideways ? scrollRect.width : scrollRect.height
    readonly property real share: sideways ? scrollRect.handleSize.width : scrollRect.handleSize.height
    // The length of the content that is out of sight.
    readonly property real hidden: (sideways ? scrollRect.wider : scrollRect.longer) && share > 0
        ? size / share - size : 0
    readonly property real before: hidden
        * (sideways ? scrollRect.normalizedPosition.x : 1 - scrollRect.normalizedPosition.y)
    readonly property real reach: Math.min(Theme.vast, size / 6)

    function groundOf(item) { return !item ? Theme.space : item.ground ?? groundOf(item.parent) }

    component End: Rectangle {
        id: end

        // The distance to the list's end on this side. Close to it, the fading part becomes smaller.
        property real distance: 0
        property bool isFirst: false
        readonly property real depth: Math.max(0, Math.min(ends.reach, distance))

        width: ends.sideways ? depth : ends.width
        height: ends.sideways ? ends.height : depth
        visible: depth > 0
        gradient: Gradient {
            orientation: ends.sideways ? Gradient.Horizontal : Gradient.Vertical
            GradientStop { position: end.isFirst ? 0 : 1; color: ends.ground }
            GradientStop { position: end.isFirst ? 1 : 0; color: Qt.alpha(ends.ground, 0) }
        }
    }

    anchors.fill: parent
    z: 1
    Binding { target: ends.scrollRect; property: "softEnd"; value: ends.reach }
    End { isFirst: true; distance: ends.before }
    End { anchors { right: parent.right; bottom: parent.bottom } distance: ends.hidden - ends.before }
}
