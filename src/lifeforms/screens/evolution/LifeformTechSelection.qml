import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Lists
import Zorna.Marks
import Zorna.Prices

// What shall grow in a slot: a technology for sure, one that chance decides, or one that artifacts buy.
LifeformTechSelectionBase {
    id: card

    property bool isLow: false

    implicitHeight: content.height

    component Offered: Pressable {
        id: row

        property optionFace option
        property real signSize: 26
        // How much of the row's end is covered by what stands over it.
        property real end: 0

        implicitHeight: Math.max(Theme.touch, texts.height + Theme.small)
        Accessible.name: [what.text, row.option.technology.text, level.visible ? level.text : ""].filter(Boolean)
            .join(", ")

        FocusRing {}
        Sprite {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            name: row.option.technology.sprite
            size: row.signSize
            color: Theme.heading
        }
        Column {
            id: texts
            anchors {
                left: sign.right
                leftMargin: Theme.medium
                right: parent.right
                rightMargin: row.end
                verticalCenter: parent.verticalCenter
            }
            spacing: 2
            Label {
                id: what
                width: parent.width
                text: row.option.technology.name
                textFormat: Text.PlainText
                color: Theme.heading
                lineHeight: 1.1
            }
            Label {
                width: parent.width
                text: row.option.technology.text
                textFormat: Text.PlainText
                color: Theme.label
                font.pixelSize: Theme.detailSize
            }
            Label {
                id: level
                visible: row.option.level > 0
                textKey: "BuildListDetail.Level"
                parameters: [row.option.level]
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1
            }
        }
    }

    Column {
        id: content
        width: parent.width
        spacing: card.isLow ? Theme.small : Theme.medium

        Item {
            width: parent.width
            height: question.height

            Title {
                id: question
                width: parent.width - owned.width - Theme.small
                textKey: "Evolution.WhatShallGrow"
                font.pixelSize: card.isLow ? Theme.headingSize : Theme.dialogTitleSize
                lineHeight: 1.1
            }
            ArtifactsDisplay { id: owned; anchors { right: parent.right; top: parent.top; topMargin: 3 } }
        }
        BusyDots {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: card.loading && !card.guaranteed.length && !card.random.length
            color: Theme.label
        }
        EmptyPlace {
            width: parent.width
            visible: card.failed
            failed: true
            hasRoomForSign: false
            onRetried: card.Load()
        }
        Repeater {
            model: card.guaranteed
            Column {
                width: content.width
                spacing: Theme.small
                Offered { width: parent.width; signSize: 34; option: modelData; onClicked: card.Explain(false, index) }
                TextButton {
                    width: parent.width
                    role: TextButton.Role.Main
                    textKey: card.hasPeople ? "Evolution.Choose" : "Lifeforms.NotEnoughPopulation"
                    interactable: card.hasPeople
                    busy: card.busy
                    reasonKey: card.hasPeople ? "Generic.OneMoment" : "Lifeforms.NotEnoughPopulation"
                    Accessible.name: text + ", " + modelData.technology.name
                    onClicked: card.Choose(index)
                    ActionHighlighter { slot: card.slot }
                }
            }
        }
        Column {
            width: parent.width
            visible: card.random.length

            Caption { width: parent.width; textKey: "Evolution.OrChance"; bottomPadding: Theme.tiny }
            TextButton {
                width: parent.width
                textKey: card.hasPeople ? "General.Random" : "Lifeforms.NotEnoughPopulation"
                interactable: card.hasPeople
                busy: card.busy
                reasonKey: card.hasPeople ? "Generic.OneMoment" : "Lifeforms.NotEnoughPopulation"
                onClicked: card.LetChanceDecide()
            }
            Item { width: 1; height: Theme.small }
            Repeater {
                model: card.random
                Item {
                    width: content.width
                    height: option.height

                    Offered {
                        id: option
                        width: parent.width
                        end: width - odds.x + Theme.small
                        option: modelData
                        onClicked: card.Explain(true, index)
                    }
                    Figure {
                        id: odds
                        anchors { right: price.left; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
                        textKey: "General.Number.Percent"
                        parameters: [modelData.chance]
                        Accessible.name: modelData.technology.name + " " + text
                        color: Theme.label
                    }
                    Pressable {
                        id: price
                        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                        width: 76 * Theme.textScale
                        height: 34
                        visible: modelData.price
                        interactable: modelData.affordable
                        busy: card.busy
                        reasonKey: modelData.affordable ? "Generic.OneMoment" : "LOCA_LIFEFORM_ARTIFACTS_INSUFFICIENT"
                        nameKey: "Evolution.BuyWithArtifacts"
                        Accessible.name: name + " " + modelData.price + ", " + modelData.technology.name
                        onClicked: card.BuyWithArtifacts(index)
                        ActionHighlighter {
                            actions: ["artifact_purchase"]
                            active: price.interactable
                        }

                        Rectangle {
                            anchors.fill: parent
                            radius: 12
                            color: price.interactable ? Theme.plainFace : Theme.offFace
                        }
                        Price {
                            anchors.centerIn: parent
                            price { sprite: "purchase_artifact"; amount: modelData.price }
                            size: Theme.textSize
                            color: parent.interactable ? Theme.chosen : Theme.off
                            signColor: color
                        }
                        FocusRing {}
                    }
                }
            }
        }
    }
}
