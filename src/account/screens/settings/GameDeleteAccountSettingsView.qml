import QtQuick
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Kit

GameDeleteAccountSettings {
    id: view

    WorldPage {
        titleKey: view.active ? "Settings.AccountDeletion.StillTime" : "Settings.AccountDeletion.Leave"
        title.parameters: [view.universe]
        scenery: SleepingPlanet { asleep: true }
        foot: [
            TextButton {
                width: parent?.width ?? 0
                visible: view.known && !view.active
                role: TextButton.Role.Destructive
                textKey: "Settings.Category.DeleteGameAccount"
                onClicked: view.OnDeleteButtonClick()
            },
            TextButton {
                width: parent?.width ?? 0
                visible: view.active
                role: TextButton.Role.Main
                textKey: "Settings.AccountDeletion.Keep"
                onClicked: view.OnCancelButtonClick()
            }
        ]

        Label {
            width: parent.width
            visible: view.active
            textKey: "Settings.AccountDeletion.DeletionText"
            parameters: [view.date]
        }
        FactRow { visible: !view.active; glyph: Glyphs.planet; textKey: "Settings.AccountDeletion.Lost" }
        FactRow { visible: !view.active; glyph: Glyphs.calendar; textKey: "Settings.AccountDeletion.Days" }
        FactRow { visible: !view.active; glyph: Glyphs.check; textKey: "Settings.AccountDeletion.OthersStay" }
    }
}
