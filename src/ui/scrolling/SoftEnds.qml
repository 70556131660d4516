import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// Lets a list fade into what it stands on where it goes on, so that no letter is cut in half. Every `ScrollBar` brings
// it; a view without one names it: `BoundedScrollRect { SoftEnds {} }`. A surface says its colour as `ground`, else it
// is space.
Item {
    id: ends

    property BoundedScrollRect scrollRect: parent
    readonly property color ground: groundOf(scrollRect)
    // Of what is out of sight.
    readonly property real hidden: scrollRect.longer && scrollRect.handleSize.height > 0
        ? scrollRect.height / scrollRect.handleSize.height - scrollRect.height : 0
    readonly property real before: hidden * (1 - scrollRect.normalizedPosition.y)
    readonly property real reach: Math.min(Theme.vast, scrollRect.height / 6)

    function groundOf(item) { return !item ? Theme.space : item.ground ?? groundOf(item.parent) }

    component End: Rectangle {
        id: end

        // Up to how near the list's end is.
        property real distance: 0
        property bool isUpper: false

        width: ends.width
        height: Math.max(0, Math.min(ends.reach, distance))
        visible: height > 0
        gradient: Gradient {
            GradientStop { position: end.isUpper ? 0 : 1; color: ends.ground }
            GradientStop { position: end.isUpper ? 1 : 0; color: Qt.alpha(ends.ground, 0) }
        }
    }

    anchors.fill: parent
    z: 1
    End { isUpper: true; distance: ends.before }
    End { anchors.bottom: parent.bottom; distance: ends.hidden - ends.before }
}
