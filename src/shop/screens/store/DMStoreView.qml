import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers
import Zorna.Store

DMStore {
    id: view

    readonly property real edge: Theme.edgeOf(width)

    list: list

    Shade {}
    OwnedAmount { id: money }
    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        anchors {
            fill: parent
            bottomMargin: close.height + 2 * Theme.medium + Theme.bottomRoom
        }
        clip: true
        emptySign: Glyphs.shop
        emptyTitleKey: "DMStore.NoProductsAvailable"
        // All products stand on one card.
        model: view.products.length > 0 ? 1 : 0
        delegate: Column {
            width: list.width - 2 * view.edge
            transform: Translate { x: view.edge }
            topPadding: Theme.medium
            bottomPadding: Theme.large
            spacing: Theme.huge

            Column {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 10
                Accessible.role: Accessible.StaticText
                Accessible.name: money.owned.words + " " + where.text
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: 10
                    Gem { anchors.verticalCenter: parent.verticalCenter; name: "darkmatter"; size: 36 }
                    Figure {
                        anchors.verticalCenter: parent.verticalCenter
                        text: money.owned.amount
                        color: Theme.heading
                        font { pixelSize: Theme.greetingSize; bold: true }
                    }
                }
                Label {
                    id: where
                    anchors.horizontalCenter: parent.horizontalCenter
                    textKey: "DMStore.OnAccount"
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                    lineHeight: 1
                }
            }
            Card {
                width: parent.width
                height: rows.height
                Column {
                    id: rows
                    width: parent.width
                    Repeater {
                        model: view.products
                        ProductButton {
                            width: rows.width
                            product: modelData
                            place: index
                            calls: modelData.id === view.animatedProduct
                            interactable: !view.buying
                            busy: view.buying === modelData.id
                            onClicked: view.OnClickedPurchaseItem(modelData.id)
                        }
                    }
                }
            }
        }
    }
    // The button stays in sight however long the list is.
    TextButton {
        id: close
        anchors {
            horizontalCenter: parent.horizontalCenter
            bottom: parent.bottom
            bottomMargin: Theme.medium + Theme.bottomRoom
        }
        width: view.width - 2 * view.edge
        role: TextButton.Role.Neutral
        textKey: "Generic.Close"
        onClicked: view.OnCloseClicked()
    }
}
