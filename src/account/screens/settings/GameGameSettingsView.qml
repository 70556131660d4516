import QtQuick
import Zorna.Choices
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Inputs
import Zorna.Kit

GameGameSettings {
    id: view

    probes: probes.amount
    systemProbes: systemProbes
    targetType: targets
    playerStatus: players
    ignoreEspionage: minutes
    veteran: veteran.toggle
    highlight: highlight.toggle
    outlawWarning: outlaw.toggle
    bonusCapWarning: bonusCap.toggle
    saveButton: bar.save
    discardButton: bar.discard

    component Amount: AmountInput {
        width: 72 * Theme.textScale
        height: Theme.touch
        centered: true
        canBeZero: true
        canBeNegative: false
    }
    component Choice: DataDropdown { width: 136 * Theme.textScale }

    Shade {}
    SettingsPage {
        below: bar.space

        SettingsGroup {
            titleKey: "Settings.Espionage"
            SettingRow {
                textKey: "Settings.ProbesForPlanet"
                last: !view.spiesOnSystems
                MaxAmountInput {
                    id: probes
                    width: (72 + 64) * Theme.textScale + Theme.small
                    height: Theme.touch
                    amount {
                        centered: true
                        canBeZero: true
                        canBeNegative: false
                        nameKey: "Settings.ProbesForPlanet"
                    }
                }
            }
            Column {
                width: parent.width
                visible: view.spiesOnSystems
                SettingRow {
                    textKey: "Settings.ProbesForSystem"
                    Amount { id: systemProbes; nameKey: "Settings.ProbesForSystem" }
                }
                SettingRow { textKey: "Settings.PlanetsAndMoons"; Choice { id: targets } }
                SettingRow { textKey: "Settings.Players"; Choice { id: players } }
                SettingRow {
                    last: true
                    textKey: "Settings.SkipSpied"
                    Amount { id: minutes; nameKey: "Settings.SkipSpied" }
                    Label {
                        anchors.verticalCenter: parent.verticalCenter
                        textKey: "Settings.Minutes"
                        color: Theme.label
                        lineHeight: 1
                    }
                }
            }
        }
        SettingsGroup {
            titleKey: "Settings.Guidance"
            visible: view.guides
            SwitchRow {
                id: veteran
                textKey: "Settings.KnowTheGame"
                detailKey: "Settings.KnowTheGame.Detail"
            }
            SwitchRow { id: highlight; last: true; textKey: "Settings.ShowWhereToTap" }
        }
        SettingsGroup {
            titleKey: "Settings.WarnMe"
            SwitchRow { id: outlaw; textKey: "Settings.WarnOutlaw" }
            SwitchRow { id: bonusCap; last: true; textKey: "Settings.WarnBonusCap" }
        }
    }
    SaveBar { id: bar; changed: view.modified }
}
