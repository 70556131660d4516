import QtQuick
import Zorna.Choices
import Zorna.Dispatch
import Zorna.FleetWidgets
import Zorna.Fleets
import Zorna.Kit
import Zorna.Offers

SendExpeditionConfig {
    id: config

    implicitHeight: hasAdmiral ? rows.height : missing.height
    presets: presets
    speedBar: flight.speedBar

    MissingOfficer { id: missing; width: parent.width; officer: "Admiral" }
    Column {
        id: rows
        width: parent.width
        visible: config.hasAdmiral
        spacing: Theme.large

        FleetPresets { id: presets; width: parent.width; ofExpeditions: true }
        FlightChoice { id: flight; width: parent.width; config: config }
        HoldTimeBase {
            width: parent.width
            height: hours.height
            visible: config.isValid
            dropdown: hours
            title: hours.title
            DataDropdown { id: hours; width: parent.width }
        }
    }
}
