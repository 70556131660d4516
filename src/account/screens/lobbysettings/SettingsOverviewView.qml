import Zorna.Forms
import Zorna.Kit
import Zorna.LobbySettings

SettingsOverview {
    id: view

    SettingsPage {
        LinkRow {
            glyph: Glyphs.settings
            textKey: "Settings.General"
            detailKey: "Settings.Language"
            onClicked: view.OpenGeneral()
        }
        LinkRow {
            last: true
            glyph: Glyphs.trash
            textKey: "LOCA_ACCOUNT_DELETE"
            destructive: true
            onClicked: view.OpenAccountDeletion()
        }
    }
}
