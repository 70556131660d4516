import QtQuick
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Kit

GameDisplaySettings {
    id: view

    navigationType: line.toggle
    navigationLabels: labels.toggle
    plainMoons: moons.toggle
    hideFilteredSlots: slots.toggle

    Shade {}
    SettingsPage {
        SettingsGroup {
            titleKey: "Settings.Menu"
            SwitchRow {
                id: line
                last: view.linearMenu
                textKey: "Settings.LinearMenu"
                detailKey: "Settings.LinearMenu.Detail"
            }
            SwitchRow { id: labels; last: true; visible: !view.linearMenu; textKey: "Settings.MenuLabels" }
        }
        SettingsGroup {
            titleKey: "GalaxyOverview.Galaxy"
            SwitchRow { id: moons; visible: view.offersPlainMoons; textKey: "Settings.PlainMoons" }
            SwitchRow { id: slots; last: true; textKey: "Settings.HideFilteredSlots" }
        }
    }
}
