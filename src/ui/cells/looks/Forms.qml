import QtQuick
import Zorna.Choices
import Zorna.Forms
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit

// Settings and fields with buttons of their own, in each state:
// tools/shot src/ui/cells/looks/Forms.qml forms.png --size 390x1900 --wait 800 [--language de-DE]
SpaceBackground {
    id: page

    component Heading: Caption { width: column.width; topPadding: Theme.medium }

    Column {
        id: column
        x: Theme.edgeOf(page.width)
        width: page.width - 2 * x
        spacing: Theme.small

        Heading { text: "Settings" }
        Column {
            width: parent.width
            SwitchRow { textKey: "Settings.WarnOutlaw"; Component.onCompleted: toggle.Click() }
            SwitchRow { textKey: "Settings.KnowTheGame"; detailKey: "Settings.KnowTheGame.Detail" }
            SwitchRow { textKey: "Settings.ShowWhereToTap"; toggle.interactable: false }
            SettingRow {
                textKey: "Settings.Players"
                DataDropdown {
                    width: 140 * Theme.textScale
                    field.optionKeys: ["LOCA_SETTINGS_SPY_SYSTEM_TARGET_PLAYER_TYPES_ALL", "Settings.TargetType.Active"]
                }
            }
            SettingRow {
                last: true
                textKey: "Settings.SkipSpied"
                AmountInput {
                    width: 72 * Theme.textScale
                    height: Theme.touch
                    centered: true
                    value: 30
                    nameKey: "Settings.SkipSpied"
                }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    textKey: "Settings.Minutes"
                    color: Theme.label
                    lineHeight: 1
                }
            }
        }
        Heading { text: "Fields: empty, changed, refused, on its way" }
        FieldForm { width: parent.width; labelKey: "Settings.NewName"; buttonKey: "PlanetSettings.Rename" }
        FieldForm {
            width: parent.width
            labelKey: "Settings.NewName"
            buttonKey: "PlanetSettings.Rename"
            role: TextButton.Role.Main
            field.text: "Ravenna"
        }
        FieldForm {
            id: refused
            width: parent.width
            labelKey: "Settings.NewName"
            buttonKey: "PlanetSettings.Rename"
            field.text: "Okonkwo"
        }
        FieldForm {
            width: parent.width
            labelKey: "Settings.NewName"
            buttonKey: "PlanetSettings.Rename"
            field.text: "Lindqvist"
            busy: true
        }
    }
    Item {
        anchors { left: parent.left; right: parent.right; top: column.bottom }
        height: bar.height
        SaveBar { id: bar; changed: true }
    }
    Item {
        id: off
        anchors { left: parent.left; right: parent.right; top: column.bottom; topMargin: bar.height }
        height: bar.height
        SaveBar { lasting: true; save.interactable: false }
    }
    Item {
        anchors { left: parent.left; right: parent.right; top: off.bottom; bottom: parent.bottom }
        WorldPage {
            titleKey: "Settings.Category.Vacation"
            scenery: Planet {
                anchors.centerIn: parent
                look: "terra-4711"
                size: Math.min(parent.width, parent.height)
            }
            foot: TextButton { width: parent?.width ?? 0; role: TextButton.Role.Main; textKey: "General.Save" }
            FactRow { glyph: Glyphs.shield; textKey: "Settings.Category.Vacation.Detail" }
            LinkRow {
                last: true
                glyph: Glyphs.gauge
                textKey: "Settings.Category.Game"
                detailKey: "Settings.Category.Game.Detail"
            }
        }
    }
    Component.onCompleted: Array.from(refused.children).filter(input => input.errorLabel).forEach(input =>
        { input.errorLabel.textKey = "LOCA_NAME_ALREADY_USED"; input.errorLabel.visible = true })
}
