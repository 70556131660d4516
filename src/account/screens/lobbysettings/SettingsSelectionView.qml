import QtQuick
import Zorna.Choices
import Zorna.Forms
import Zorna.Kit
import Zorna.LobbySettings

SettingsSelection {
    id: view

    language: language
    navigationBars: bars.toggle
    joinConfirmation: confirmation.toggle
    saveButton: bar.save

    SettingsPage {
        below: bar.space

        SettingRow {
            named: true
            textKey: "Settings.Language"
            DataDropdown { id: language; width: 176 * Theme.textScale; field.nameKey: "Settings.Language" }
        }
        SwitchRow {
            id: bars
            visible: view.hasNavigationBars
            textKey: "Settings.NavigationBars"
            detailKey: "Settings.NavigationBars.Detail"
        }
        SwitchRow { id: confirmation; last: true; textKey: "Settings.JoinConfirmation" }
    }
    SaveBar { id: bar; lasting: true }
}
