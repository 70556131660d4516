import QtQuick
import Zorna.Events
import Zorna.Gifts
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers
import Zorna.Scrolling

EventArtifactShopPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)
    readonly property bool isLow: Theme.isOnItsSide(view)
    // The reward for players with all officers stands after those that can be bought.
    readonly property bool isExtra: opened === rewards.length
    readonly property var shown: isExtra ? extra : rewards[opened]

    onOpenedChanged: opened >= 0 ? sheet.Open() : sheet.Close()
    onAsked: { sheet.Close(); about.Open() }

    Shade { opacity: 0.6 }
    Label { id: currency; visible: false; textKey: "LOCA_ALL_LIFEFORM_ARTIFACTS" }
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        clip: true
        content: Column {
            width: scroll.width
            bottomPadding: Theme.huge
            spacing: view.isLow ? Theme.small : Theme.large

            Item {
                x: view.edge
                width: parent.width - 2 * x
                height: Math.max(dial.height, facts.height)
                Item {
                    id: dial
                    width: view.isLow ? 76 : 132
                    height: width
                    Light { anchors.centerIn: parent; reach: parent.width; color: Qt.alpha(Theme.warning, 0.32) }
                    Rectangle {
                        anchors.fill: parent
                        radius: width / 2
                        color: "transparent"
                        border { width: 5; color: Theme.hairline }
                    }
                    Arc { anchors.fill: parent; value: view.share; line: 5; color: Theme.warning }
                    Sprite {
                        anchors.centerIn: parent
                        name: "purchase_artifact"
                        size: 0.48 * parent.width
                        color: Theme.heading
                    }
                }
                Column {
                    id: facts
                    anchors {
                        left: dial.right
                        leftMargin: Theme.huge
                        right: parent.right
                        verticalCenter: parent.verticalCenter
                    }
                    spacing: Theme.small
                    Row {
                        width: parent.width
                        spacing: Theme.small
                        Figure {
                            id: owned
                            text: view.artifacts
                            Accessible.name: text + " " + most.text
                            color: Theme.heading
                            font { pixelSize: Theme.greetingSize; weight: Font.Bold }
                        }
                        Label {
                            id: most
                            Accessible.ignored: true
                            width: parent.width - owned.width - Theme.small
                            anchors.baseline: owned.baseline
                            textKey: "Event.ArtifactShop.Of"
                            parameters: [view.maxArtifacts]
                            color: Theme.label
                            lineHeight: 1
                        }
                    }
                    Label { width: parent.width; text: view.discoveries; textFormat: Text.PlainText }
                    Label {
                        width: parent.width
                        visible: text
                        text: view.bonus
                        textFormat: Text.PlainText
                        color: Theme.good
                    }
                }
            }
            StepLine {
                x: view.edge
                width: parent.width - 2 * x
                steps: view.tiers
                current: view.tier
                onChosen: step => view.SelectTab(step)
            }
            Title {
                x: view.edge
                width: parent.width - 2 * x
                textKey: "Event.ArtifactShop.Tier.ButtonText"
                parameters: [view.tierNumber]
                font.pixelSize: Theme.dialogTitleSize
            }
            Flow {
                id: choice
                // There are enough columns that no picture is wider than on a phone.
                readonly property int columns: Math.max(2, Math.min(view.rewards.length, Math.floor(width / 100)),
                    Math.floor(width / 180))
                x: view.edge
                width: parent.width - 2 * x
                spacing: Theme.small
                Repeater {
                    model: view.rewards
                    Column {
                        width: (choice.width - (choice.columns - 1) * choice.spacing) / choice.columns
                        spacing: Theme.small
                        Pressable {
                            width: parent.width
                            height: Math.min(1.6 * width, view.isLow ? 100 : 280)
                            Accessible.name: modelData.name ?? ""
                            onClicked: view.Open(index)
                            ItemPicture {
                                anchors.fill: parent
                                image: modelData.image
                                opacity: modelData.active || modelData.claimed ? 1 : 0.5
                            }
                            FocusRing {}
                        }
                        Label {
                            width: parent.width
                            height: 2.4 * Theme.detailSize
                            horizontalAlignment: Text.AlignHCenter
                            text: modelData.name ?? ""
                            textFormat: Text.PlainText
                            color: Theme.heading
                            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                            lineHeight: 1.1
                            elide: Text.ElideRight
                            Accessible.ignored: true
                        }
                        TextButton {
                            id: buy
                            width: parent.width
                            opacity: enabled ? 1 : 0
                            enabled: modelData.label !== ""
                            interactable: modelData.canBuy
                            reasonKey: modelData.reason
                            text: modelData.active ? "" : modelData.label
                            Accessible.name: [modelData.label, modelData.active && cost.price.words, modelData.name]
                                .filter(Boolean).join(", ")
                            Accessible.ignored: !enabled
                            onClicked: view.Open(index)

                            Column {
                                readonly property color ink: buy.interactable ? Theme.chosen : Theme.off
                                anchors.centerIn: parent
                                visible: modelData.active
                                spacing: 2
                                Label {
                                    width: buy.width - Theme.medium
                                    horizontalAlignment: Text.AlignHCenter
                                    textKey: "Event.ArtifactShop.Reward.Buy"
                                    color: parent.ink
                                    font { pixelSize: Theme.textSize; weight: Font.DemiBold }
                                    fontSizeMode: Text.HorizontalFit
                                    minimumPixelSize: 10
                                    lineHeight: 1
                                    wrapMode: Text.NoWrap
                                }
                                Price {
                                    id: cost
                                    anchors.horizontalCenter: parent.horizontalCenter
                                    price { sprite: "purchase_artifact"; name: currency.text; amount: modelData.price }
                                    size: Theme.detailSize
                                    color: parent.ink
                                    signColor: color
                                }
                            }
                        }
                    }
                }
            }
            Item {
                x: view.edge
                width: parent.width - 2 * x
                height: special.height
                visible: view.extra.name !== undefined
                Accessible.ignored: true
                Pressable {
                    anchors.fill: parent
                    Accessible.name: special.spoken
                    onClicked: view.Open(view.rewards.length)
                    FocusRing {}
                }
                RecurringTaskCommandingStaffRewardEntry {
                    id: special
                    width: parent.width
                    complete: view.hasAllOfficers
                    title: view.extra.name ?? ""
                    detail: view.extra.label ?? ""
                    onHired: view.Hire()
                }
            }
        }
        ScrollBar {}
    }
    Sheet {
        id: sheet
        onOpenChanged: if (!open) view.Open(-1)
        foot: [
            YouHave {
                anchors.right: parent.right
                bottomPadding: Theme.small
                visible: !view.isExtra
                price { sprite: "purchase_artifact"; name: currency.text; amount: view.artifacts }
            },
            TextButton {
                width: parent.width
                visible: !view.isExtra
                role: TextButton.Role.Main
                interactable: view.shown?.canBuy ?? false
                reasonKey: view.shown?.reason ?? ""
                textKey: "Event.ArtifactShop.Reward.Buy"
                Accessible.name: [text, asked.price.words].filter(Boolean).join(", ")
                onClicked: view.BuyItem(view.opened)
            }
        ]
        Row {
            width: parent.width
            spacing: Theme.large
            ItemPicture { id: picture; width: 112; height: width; image: view.shown?.image }
            Column {
                width: parent.width - picture.width - parent.spacing
                anchors.verticalCenter: parent.verticalCenter
                spacing: Theme.medium
                Title { width: parent.width; text: view.shown?.name ?? ""; textFormat: Text.PlainText }
                Price {
                    id: asked
                    visible: !view.isExtra
                    price { sprite: "purchase_artifact"; name: currency.text; amount: view.shown?.price ?? "" }
                }
            }
        }
        Label { width: parent.width; text: view.shown?.text ?? ""; textFormat: Text.PlainText }
        Label {
            width: parent.width
            visible: !view.isExtra && (view.shown?.active ?? false)
            textKey: "Event.ArtifactShop.Closes"
            parameters: [view.tierNumber]
            color: Theme.warning
        }
    }
    Sheet {
        id: about
        Title { width: parent.width; textKey: "Event.ArtifactShop.Header" }
        Label { width: parent.width; textKey: "Event.ArtifactShop.About" }
    }
}
