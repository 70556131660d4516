import QtQuick
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Kit

GameDeveloperOptions {
    debugOverlay: screen.toggle
    debugConsole: log.toggle

    Shade {}
    SettingsPage {
        SwitchRow { id: screen; textKey: "Settings.Developer.Screen" }
        SwitchRow { id: log; last: true; textKey: "Settings.Developer.Log" }
    }
}
