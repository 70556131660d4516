import QtQuick
import Zorna.Forms
import Zorna.Kit
import Zorna.Profile

PlayerRename {
    id: view

    currentName: current
    form: form

    Shade {}
    SettingsPage {
        Label { id: current; width: parent.width; topPadding: Theme.large; bottomPadding: Theme.large }
        FieldForm {
            id: form
            width: parent.width
            clears: true
            labelKey: "Settings.NewName"
            buttonKey: "PlanetSettings.Rename"
            role: TextButton.Role.Main
            field.characterLimit: 20
        }
    }
}
