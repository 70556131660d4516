import QtQuick
import Zorna.Kit
import Zorna.Navigation

PanelSlotBase {
    id: slot

    // The field that the player types into stays above the keyboard on the screen.
    property alias keepsFieldInSight: raiser.enabled
    // What a sheet hides of its lower end.
    property real covered: 0
    // What the line of the fleets takes there as soon as one is under way.
    property real expected: 0
    // From 0 to 1 while a screen comes in.
    property real arrival: 1

    moving: coming.running
    opacity: arrival
    transform: Translate { x: slot.side * (1 - slot.arrival) * Theme.vast; y: -raiser.lift }
    onArrivalsChanged: coming.restart()

    KeyboardRaiser { id: raiser }
    NumberAnimation {
        id: coming
        target: slot
        property: "arrival"
        from: 0
        to: 1
        duration: Theme.calm
        easing.type: Easing.OutCubic
    }
}
