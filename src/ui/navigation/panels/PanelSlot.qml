import QtQuick
import Zorna.Kit
import Zorna.Navigation

PanelSlotBase {
    id: slot

    // Whether the field that the player types into is kept above the keyboard on the screen.
    property alias keepsFieldInSight: raiser.enabled
    // The height at the slot's lower end that a sheet hides.
    property real covered: 0
    // The height that the line of the fleets takes there as soon as a fleet is under way.
    property real expected: 0
    // How far a screen has come in, from 0 to 1.
    property real arrival: 1

    moving: coming.running
    opacity: arrival
    transform: Translate { x: slot.side * (1 - slot.arrival) * Theme.vast; y: -raiser.lift }
    onArrivalsChanged: coming.restart()

    KeyboardRaiser { id: raiser; keyboard: Theme.keyboardRoom }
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
