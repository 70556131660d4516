import QtQuick
import Zorna.Alliance
import Zorna.Choices
import Zorna.Forms
import Zorna.Kit
import Zorna.Lists

OptionsManagementBase {
    id: view

    applicationSwitch: applications.toggle
    name: name
    tag: tag
    homepage: homepage
    logo: logo
    language: language

    component Field: FieldForm { width: parent?.width ?? 0; buttonKey: "General.Save"; role: TextButton.Role.Main }

    SettingsPage {
        SwitchRow { id: applications; textKey: "Alliance.Management.Open"; last: true }
        Column {
            width: parent.width
            spacing: Theme.medium

            Field { id: name; labelKey: "Alliance.Name" }
            Field { id: tag; labelKey: "Alliance.Tag" }
            Field { id: homepage; labelKey: "Alliance.Homepage" }
            Field { id: logo; labelKey: "Alliance.Management.Logo" }
        }
        SettingRow {
            named: true
            textKey: "Alliance.Management.Language"
            visible: view.hasLanguages
            last: true
            DataDropdown { id: language; width: 170 * Theme.textScale; field.nameKey: "Alliance.Management.Language" }
        }
        Item { width: 1; height: Theme.large }
        Row {
            width: parent.width
            spacing: Theme.small
            TextButton {
                width: (parent.width - parent.spacing) / 2
                textKey: "Alliance.Management.HandOver"
                onClicked: view.OnHandOverClicked()
            }
            TextButton {
                width: (parent.width - parent.spacing) / 2
                role: TextButton.Role.Destructive
                textKey: "Alliance.Management.Dissolve"
                onClicked: view.OnDeleteClicked()
            }
        }
        VerticalFlyOut {
            width: parent.width
            shown: view.explains
            Label {
                width: parent.width
                topPadding: Theme.medium
                textKey: "Alliance.Management.NoRightHand"
                color: Theme.warning
            }
        }
        Item { width: 1; height: Theme.huge }
    }
}
