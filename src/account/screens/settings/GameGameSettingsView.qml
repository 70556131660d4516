import QtQuick
import Zorna.Choices
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Inputs
import Zorna.Kit

GameGameSettings {
    id: view

    targetType: targets
    playerStatus: players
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
                id: probes
                named: true
                textKey: "Settings.ProbesForPlanet"
                last: !view.spiesOnSystems
                MaxAmountInput {
                    width: (72 + 64) * Theme.textScale + Theme.small
                    height: Theme.touch
                    maxLocaField: probes.detailLabel
                    amount {
                        objectName: "espionageProbe.amount"
                        centered: true
                        canBeZero: true
                        canBeNegative: false
                        spokenName: [probes.text, probes.detail].filter(Boolean).join(", ")
                    }
                }
            }
            Column {
                width: parent.width
                visible: view.spiesOnSystems
                SettingRow {
                    named: true
                    textKey: "Settings.ProbesForSystem"
                    Amount { objectName: "espionageProbeSystem.amount"; nameKey: "Settings.ProbesForSystem" }
                }
                SettingRow {
                    named: true
                    textKey: "Settings.PlanetsAndMoons"
                    Choice {
                        id: targets
                        objectName: "espionageProbeSystem.targetSpaceObjectType"
                        field.nameKey: "Settings.PlanetsAndMoons"
                    }
                }
                SettingRow {
                    named: true
                    textKey: "Settings.Players"
                    Choice {
                        id: players
                        objectName: "espionageProbeSystem.targetPlayerStatus"
                        field.nameKey: "Settings.Players"
                    }
                }
                SettingRow {
                    last: true
                    named: true
                    textKey: "Settings.SkipSpied"
                    Amount {
                        objectName: "espionageProbeSystem.ignoreSpiedInLastMinutes"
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
        }
        SettingsGroup {
            titleKey: "Settings.Guidance"
            visible: view.guides
            SwitchRow {
                setting: "immersivePlayerIntroduction.experienceLevel"
                textKey: "Settings.KnowTheGame"
                detailKey: "Settings.KnowTheGame.Detail"
            }
            SwitchRow {
                last: true
                setting: "immersivePlayerIntroduction.hideHighlights"
                textKey: "Settings.ShowWhereToTap"
            }
        }
        SettingsGroup {
            titleKey: "Settings.WarnMe"
            SwitchRow { setting: "warning.outlawWarning"; textKey: "Settings.WarnOutlaw" }
            SwitchRow { last: true; setting: "warning.bonusCapWarning"; textKey: "Settings.WarnBonusCap" }
        }
    }
    SaveBar { id: bar; changed: view.modified }
}
