import QtQuick
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Kit

GameVacationModeSettings {
    id: view

    deactivateButton: back

    WorldPage {
        titleKey: view.active ? "Settings.VacationMode.Sleep" : "Settings.VacationMode.TakeYourTime"
        scenery: SleepingPlanet { asleep: view.active }
        foot: [
            TextButton {
                width: parent?.width ?? 0
                visible: view.known && !view.active
                role: TextButton.Role.Main
                textKey: "Settings.VacationMode.Begin"
                onClicked: view.OnActivateButtonClick()
            },
            TextButton {
                id: back
                width: parent?.width ?? 0
                visible: view.active
                role: TextButton.Role.Main
                textKey: "Settings.VacationMode.End"
                reasonKey: "Settings.VacationMode.CooldownError"
                onClicked: view.OnDeactivateButtonClick()
            }
        ]

        Label {
            width: parent.width
            visible: view.active
            textKey: "Settings.VacationMode.Active"
            parameters: [view.date]
        }
        FactRow { visible: !view.active; glyph: Glyphs.shield; textKey: "Settings.VacationMode.Safe" }
        FactRow { visible: !view.active; glyph: Glyphs.pause; textKey: "Settings.VacationMode.Pause" }
        FactRow { visible: !view.active; glyph: Glyphs.home; textKey: "Settings.VacationMode.FleetsHome" }
    }
}
