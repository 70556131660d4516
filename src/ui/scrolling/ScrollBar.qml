import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// Shows where in a list the player is, and how much of it there is: `BoundedScrollRect { ScrollBar {} }`. A mouse can
// drag the bar; fingers go through it to the list.
Item {
    id: bar

    property BoundedScrollRect scrollRect: parent
    property bool sideways: false
    // Whether the bar shows also while everything fits.
    property bool permanent: false
    // The room that the bar needs beside the content, for a view that leaves it free: `width: view.width - bar.room`.
    readonly property real room: !visible ? 0 : sideways ? height : width

    readonly property real share: sideways ? scrollRect.handleSize.width : scrollRect.handleSize.height
    readonly property real place: sideways ? scrollRect.normalizedPosition.x : 1 - scrollRect.normalizedPosition.y
    readonly property real length: sideways ? width : height
    readonly property real handleLength: Math.min(length, Math.max(Theme.huge, share * length))
    readonly property real handlePlace: Math.max(0, Math.min(1, place)) * (length - handleLength)
    readonly property bool isHeld: mouse.pressed || mouse.containsMouse

    z: 1
    anchors {
        left: sideways ? parent.left : undefined
        right: parent.right
        top: sideways ? undefined : parent.top
        bottom: parent.bottom
    }
    width: Theme.medium
    height: Theme.medium
    visible: permanent || (sideways ? scrollRect.wider : scrollRect.longer)

    SoftEnds {
        parent: bar.scrollRect
        scrollRect: bar.scrollRect
        visible: !bar.sideways
    }
    Rectangle {
        property real thickness: bar.isHeld ? 6 : 3

        x: bar.sideways ? bar.handlePlace : bar.width - width - 2
        y: bar.sideways ? bar.height - height - 2 : bar.handlePlace
        width: bar.sideways ? bar.handleLength : thickness
        height: bar.sideways ? thickness : bar.handleLength
        radius: thickness / 2
        color: bar.isHeld || bar.scrollRect.moving ? Theme.label : Theme.grip
        Behavior on color { ColorAnimation { duration: Theme.calm } }
        Behavior on thickness { NumberAnimation { duration: Theme.quick } }
    }
    MouseArea {
        id: mouse

        // The distance from the start of the handle to the pointer that drags it.
        property real grip

        function at(event) { return bar.sideways ? event.x : event.y }
        function draw(event) {
            const way = (at(event) - grip) / Math.max(1, bar.length - bar.handleLength)
            const place = Math.max(0, Math.min(1, way))
            bar.scrollRect.SetNormalizedPosition(bar.sideways ? place : 1 - place, bar.sideways ? 0 : 1)
        }

        anchors.fill: parent
        hoverEnabled: true
        preventStealing: true
        onPressed: event => {
            event.accepted = event.source === Qt.MouseEventNotSynthesized
            const within = at(event) - bar.handlePlace
            grip = within >= 0 && within <= bar.handleLength ? within : bar.handleLength / 2
            if (event.accepted) {
                draw(event)
            }
        }
        onPositionChanged: event => {
            if (pressed) {
                draw(event)
            }
        }
    }
}
