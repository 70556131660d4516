import QtQuick
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Kit

GameServerSettings {
    id: view

    Shade {}
    SettingsPage {
        Repeater {
            model: view.enabledRules
            ServerSettingRow { entry: modelData; last: index === view.enabledRules.length - 1 }
        }
        SettingsGroup {
            visible: view.disabledRules.length > 0
            titleKey: "Settings.Server.NotHere"
            Repeater {
                model: view.disabledRules
                ServerSettingRow { entry: modelData; off: true; last: index === view.disabledRules.length - 1 }
            }
        }
    }
}
