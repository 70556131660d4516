import QtQuick
import Zorna.Dispatch
import Zorna.FleetWidgets
import Zorna.Inputs
import Zorna.Kit

FleetSaveConfig {
    id: config

    implicitHeight: rows.height
    speedBar: flight.speedBar
    coordinates: place
    toggle: kind

    Column {
        id: rows
        width: parent.width
        spacing: Theme.large

        Coordinates { id: place; width: parent.width }
        PlanetToggle { id: kind; width: parent.width }
        Shortcuts { width: parent.width }
        Grid {
            id: missions
            width: parent.width
            columns: 3
            spacing: Theme.small
            Repeater {
                model: config.missions
                KindTile {
                    width: Math.floor((missions.width - 2 * missions.spacing) / 3)
                    sprite: modelData.sprite
                    textKey: modelData.textKey
                    isOn: index === config.chosen
                    onClicked: config.Choose(index)
                }
            }
        }
        FlightChoice { id: flight; width: parent.width; config: config }
    }
}
