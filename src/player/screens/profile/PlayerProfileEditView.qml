import QtQuick
import Zorna.Choices
import Zorna.Forms
import Zorna.Kit
import Zorna.Profile

PlayerProfileEditPanel {
    id: view

    currentName: current
    name: name
    gender: gender
    globalProfile: everywhere.toggle
    profileVisible: shown.toggle
    achievementsVisible: feats.toggle
    figures: figures
    figureLook: Component { DashboardDropdown {} }

    Shade {}
    BusyDots { anchors.centerIn: parent; visible: !view.ready; width: Theme.vast; height: width; color: Theme.label }
    SettingsPage {
        visible: view.ready

        Label { id: current; width: parent.width; topPadding: Theme.small; bottomPadding: Theme.medium }
        FieldForm {
            id: name
            readonly property bool aside: true
            width: parent.width
            clears: true
            labelKey: "Settings.NewName"
            buttonKey: "PlanetSettings.Rename"
            field.characterLimit: 20
        }
        Item { width: 1; height: Theme.small }
        SettingRow {
            named: true
            textKey: "PlayerProfileEditPanel.Gender"
            DataDropdown { id: gender; width: 160 * Theme.textScale; field.nameKey: "PlayerProfileEditPanel.Gender" }
        }
        SwitchRow { id: everywhere; textKey: "PlayerProfileEditPanel.GlobalProfile" }
        SwitchRow { id: shown; textKey: "PlayerProfileEditPanel.ProfileVisible" }
        SwitchRow { id: feats; textKey: "PlayerProfileEditPanel.AchievementsVisible"; last: true }
        Item {
            width: parent.width
            height: Math.max(title.height, room.height) + Theme.vast
            Caption {
                id: title
                anchors { left: parent.left; bottom: parent.bottom; bottomMargin: Theme.small }
                width: parent.width - room.width - Theme.medium
                textKey: "PlayerProfileEditPanel.Dashboard"
            }
            Label {
                id: room
                anchors { right: parent.right; baseline: title.baseline }
                textKey: "PlayerProfileEditPanel.Dashboard.Info"
                parameters: [view.room]
                color: view.room < 0 ? Theme.warning : Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1
                wrapMode: Text.NoWrap
            }
        }
        Column { id: figures; width: parent.width; spacing: Theme.small; bottomPadding: Theme.huge }
    }
}
