import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers
import Zorna.Shop

ItemDescriptionBase {
    id: view

    readonly property real side: Math.min(128 * Math.max(1, Theme.textScale * 0.9), buttons.width * 0.38)
    readonly property string reasons: refusals.join()
    onReasonsChanged: sheet.showTop()

    sheet: sheet
    mainButton: main
    secondButton: second
    amount: amount

    Sheet {
        id: sheet
        closes: true
        spacing: isSmall && !isLow ? Theme.medium : Theme.large

        ItemHead { width: parent.width; item: view.item; isSmall: sheet.isSmall && !sheet.isLow }
        Repeater {
            model: view.refusals
            Row {
                width: parent.width
                spacing: Theme.small
                Icon { y: 3; glyph: Glyphs.prohibited; size: Theme.detailSize; color: Theme.hostileText }
                Label {
                    width: parent.width - 13 - parent.spacing
                    text: modelData
                    textFormat: Text.PlainText
                    color: Theme.hostileText
                }
            }
        }
        Label {
            width: parent.width
            text: view.description
            font.pixelSize: sheet.isSmall && !sheet.isLow ? Theme.detailSize : Theme.textSize
        }

        foot: Column {
            width: parent.width
            spacing: Theme.small

            Rectangle { width: parent.width; height: 1; visible: !sheet.isSplit; color: Theme.hairline }
            Item {
                width: parent.width
                height: have.height + Theme.small
                visible: have.price.amount
                YouHave {
                    id: have
                    anchors.right: parent.right
                    price: view.hasSecond && second.owned.amount ? second.owned : main.owned
                }
            }
            Column {
                id: buttons
                width: parent.width
                spacing: Theme.small

                Row {
                    width: parent.width
                    visible: view.hasSecond
                    spacing: Theme.small
                    NumberSelector {
                        id: amount
                        width: view.side
                        height: second.height
                        // There is nothing to choose when the player cannot pay for even one.
                        visible: view.hasAmount && !(second.isShort && !canShrink)
                        captioned: false
                        textKey: "BuildMenu.Units"
                    }
                    PriceButton {
                        id: second
                        width: parent.width - (amount.visible ? amount.width + parent.spacing : 0)
                        tells: false
                        role: view.hasMain ? TextButton.Role.Plain : TextButton.Role.Main
                    }
                }
                Row {
                    width: parent.width
                    spacing: Theme.small
                    TextButton {
                        width: view.hasMain ? view.side : parent.width
                        height: view.hasMain ? main.height : implicitHeight
                        role: TextButton.Role.Neutral
                        textKey: "Close"
                        onClicked: sheet.Close()
                    }
                    PriceButton {
                        id: main
                        width: parent.width - view.side - parent.spacing
                        visible: view.hasMain
                        tells: false
                        role: TextButton.Role.Main
                    }
                }
            }
        }
    }
}
