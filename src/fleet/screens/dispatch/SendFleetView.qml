import QtQuick
import Zorna.Dispatch

SendFleetPanel {
    fleetSlots: ships.fleetSlots
    selection: ships
    briefing: flight

    FleetSelection { id: ships; anchors.fill: parent }
    FleetBriefing { id: flight; anchors.fill: parent; visible: false }
}
