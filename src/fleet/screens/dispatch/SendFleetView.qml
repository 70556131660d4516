import QtQuick
import Zorna.Dispatch

SendFleet {
    fleetSlots: ships.fleetSlots
    selection: ships
    briefing: flight

    FleetSelection { id: ships; anchors.fill: parent }
    FleetBriefing { id: flight; anchors.fill: parent; visible: false }
}
