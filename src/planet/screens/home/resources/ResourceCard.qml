import QtQuick
import Zorna.Home
import Zorna.Images
import Zorna.Kit

// The details of one resource. Its tip points to the cell that was tapped.
Card {
    id: card

    // A `ResourceFace`.
    property var resource
    property var details
    property bool canTrade: false
    property real tip: width / 2
    readonly property var inks: [Theme.heading, Theme.label, Theme.good, Theme.warning, Theme.hostileText]

    signal trade()

    height: all.height + 2 * Theme.huge

    Rectangle {
        x: card.tip - 7
        y: -7
        width: 14
        height: 14
        rotation: 45
        color: Theme.raised
        border { width: 1; color: Theme.hairline }
    }
    Rectangle {
        x: 1
        y: 1
        width: parent.width - 2
        height: Theme.large
        radius: Theme.cardRadius - 1
        color: Theme.raised
    }
    // A tap on the card beside its controls does not reach the background, which would close it.
    MouseArea { anchors.fill: parent }

    Column {
        id: all
        x: Theme.huge
        y: Theme.huge
        width: parent.width - 2 * Theme.huge
        spacing: Theme.large

        Item {
            width: parent.width
            height: Math.max(sign.height, title.height)

            Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; name: card.resource.sprite; size: 28 }
            Title {
                id: title
                anchors {
                    left: sign.right
                    leftMargin: Theme.small
                    right: amount.left
                    rightMargin: Theme.small
                    verticalCenter: parent.verticalCenter
                }
                text: card.resource.name
                wrapMode: Text.NoWrap
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.detailSize
                lineHeight: 1
                font.pixelSize: Theme.dialogTitleSize
            }
            Title {
                id: amount
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                text: card.details.amount
                color: card.inks[card.details.tone]
                lineHeight: 1
                font { family: Theme.figuresFamily; pixelSize: Theme.dialogTitleSize }
            }
        }
        Column {
            width: parent.width
            visible: card.details.share >= 0
            spacing: Theme.small

            Rectangle {
                width: parent.width
                height: 6
                radius: 3
                color: Theme.hairline
                Rectangle {
                    width: parent.width * Math.max(0, card.details.share)
                    height: parent.height
                    radius: parent.radius
                    color: card.details.share >= 1 ? Theme.hostile : card.details.share >= 0.9 ? Theme.warning
                        : Theme.chosen
                }
                Rectangle {
                    x: Math.min(parent.width - width, parent.width * card.details.safeShare)
                    y: -3
                    visible: card.details.safeShare > 0
                    width: 2
                    height: 12
                    color: Theme.heading
                }
            }
            Item {
                width: parent.width
                height: storage.height

                Figure {
                    anchors { left: parent.left; right: storage.left; rightMargin: Theme.small }
                    visible: card.details.safe
                    textKey: "ResourcePanel.Protected"
                    parameters: [card.details.safe]
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: 9
                }
                Figure {
                    id: storage
                    anchors.right: parent.right
                    textKey: "ResourcePanel.Storage"
                    parameters: [card.details.storage]
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                }
            }
        }
        Column {
            width: parent.width
            spacing: Theme.medium

            Repeater {
                model: card.details.facts.length
                InfoLineView { info: card.details.facts[index] }
            }
        }
        TextButton {
            width: parent.width
            visible: card.canTrade
            textKey: "ResourcePanel.Trade"
            onClicked: card.trade()
        }
    }
}
