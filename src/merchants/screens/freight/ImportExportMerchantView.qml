import QtQuick
import Zorna.Cells
import Zorna.Choices
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Merchants
import Zorna.Offers
import Zorna.Scrolling

ImportExportMerchant {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)
    readonly property bool isTrade: stage === ImportExportMerchant.Stage.Trade
    readonly property bool isPaid: stage === ImportExportMerchant.Stage.Bought || isClaimed
    readonly property bool isClaimed: stage === ImportExportMerchant.Stage.Claimed
    // A phone on its side: the picture stands beside the words.
    readonly property bool isWide: width > 1.3 * height

    // The resources that the merchant takes.
    readonly property var signs: [...ResourceSigns.traded, "honorScore"]

    payers: payers
    spaceObjects: worlds
    payButton: pay
    claimButton: claim
    exchangeButton: swap

    component Glow: Light {
        property real strength
        anchors.centerIn: parent
        reach: 250
        color: Qt.alpha(Theme.premium, strength)
    }

    // The number of items on a badge; a question mark until the item is paid.
    component Count: Rectangle {
        default property alias content: holder.data
        width: 32
        height: 32
        radius: 16
        color: Theme.premium
        border { width: 3; color: Theme.space }
        Item { id: holder; anchors.centerIn: parent; width: childrenRect.width; height: childrenRect.height }
    }

    Label { id: costs; visible: false; textKey: "General.Costs" }
    // While the item is sealed, each resource that is bid closes its share of the ring. All names have one size.
    UnifiedTextGroup {
        anchors { fill: parent; bottomMargin: payDock.space }
        visible: view.isTrade

        Item {
            id: hero

            readonly property real ring: Math.min(height - Theme.small, width - 2 * Theme.large, 268)
            // Where there is no room for a ring, a line has to do.
            readonly property bool isLow: ring < 170 * Theme.textScale

            anchors {
                left: parent.left
                top: parent.top
                bottom: view.isWide ? parent.bottom : bids.top
                bottomMargin: Theme.small
            }
            width: view.isWide ? parent.width / 2 : parent.width

            Glow { strength: 0.34 }
            // Each arc covers the beginning of the arc below it.
            component Ring: Arc {
                anchors.centerIn: parent
                width: hero.ring
                height: width
                visible: !hero.isLow
                line: 8
            }
            Ring { value: 1; color: Theme.hairline }
            Repeater {
                model: [...view.signs].reverse()
                Ring {
                    value: view.reached[view.signs.length - 1 - index] ?? 0
                    color: sign.tint
                    Sprite { id: sign; visible: false; name: modelData }
                }
            }
            Column {
                anchors.centerIn: parent
                visible: !hero.isLow
                spacing: Theme.small
                Item {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: Math.min(96, hero.ring * 0.36)
                    height: width
                    Sprite { anchors.fill: parent; name: "Transport-icon_flat"; size: parent.width; color: Theme.text }
                    Count {
                        anchors { right: parent.right; bottom: parent.bottom; rightMargin: -6 }
                        Icon { glyph: Glyphs.question; size: Theme.detailSize; color: Theme.onBright }
                    }
                }
                Figure {
                    anchors.horizontalCenter: parent.horizontalCenter
                    text: view.bid
                    Accessible.name: [costs.text, text, whole.text].join(" ")
                    color: Theme.heading
                    font { pixelSize: Theme.titleSize; weight: Font.Bold }
                }
                Figure {
                    id: whole
                    anchors.horizontalCenter: parent.horizontalCenter
                    textKey: "Merchant.ImportExport.OfPrice"
                    parameters: [view.price]
                    Accessible.ignored: true
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                }
            }
            Column {
                anchors {
                    left: parent.left
                    right: parent.right
                    leftMargin: view.edge
                    rightMargin: view.isWide ? Theme.large : view.edge
                    verticalCenter: parent.verticalCenter
                }
                visible: hero.isLow
                spacing: Theme.small
                Row {
                    spacing: Theme.medium
                    Sprite {
                        anchors.verticalCenter: parent.verticalCenter
                        name: "Transport-icon_flat"
                        size: 26
                        color: Theme.heading
                    }
                    Figure {
                        anchors.verticalCenter: parent.verticalCenter
                        text: view.bid
                        Accessible.name: [costs.text, text, whole.text].join(" ")
                        color: Theme.heading
                        font { pixelSize: Theme.headingSize; weight: Font.Bold }
                    }
                    Figure {
                        anchors.verticalCenter: parent.verticalCenter
                        textKey: "Merchant.ImportExport.OfPrice"
                        parameters: [view.price]
                        color: Theme.label
                        Accessible.ignored: true
                    }
                }
                Rectangle {
                    width: parent.width
                    height: 6
                    radius: 3
                    color: Theme.hairline
                    Repeater {
                        model: [...view.signs].reverse()
                        Rectangle {
                            width: parent.width * (view.reached[view.signs.length - 1 - index] ?? 0)
                            height: 6
                            radius: 3
                            color: sign.tint
                            Sprite { id: sign; visible: false; name: modelData }
                        }
                    }
                }
            }
        }
        BoundedScrollRect {
            id: bids
            anchors {
                right: parent.right
                bottom: parent.bottom
                bottomMargin: view.isWide ? (parent.height - height) / 2 : 0
                rightMargin: view.edge
            }
            width: view.isWide ? parent.width / 2 - view.edge : parent.width - 2 * view.edge
            height: Math.min(rows.height, parent.height - (view.isWide ? 0 : 64 * Theme.textScale))
            clip: true
            SoftEnds {}
            content: Column {
                id: rows
                width: bids.width
                spacing: Theme.medium
                bottomPadding: Theme.small

                TabView {
                    id: payers
                    readonly property real share: width / 3 - 3
                    width: parent.width
                    Tab { tabId: 0; width: payers.share; textKey: "Merchant.ImportExport.Planet" }
                    Tab { tabId: 1; width: payers.share; textKey: "Merchant.ImportExport.Moon" }
                    Tab { tabId: 2; width: payers.share; textKey: "Merchant.ImportExport.Honour" }
                }
                DataDropdown {
                    id: worlds
                    width: parent.width
                    visible: !view.paysHonour
                    field.nameKey: "Merchant.ImportExport.Payer"
                }
                YouHave {
                    anchors.right: parent.right
                    visible: view.paysHonour && price.amount
                    price { sprite: "honorScore"; name: honour.text; amount: view.honour }
                    Label { id: honour; visible: false; textKey: "ResourceType.Honorscore" }
                }
                Column {
                    id: entries
                    width: parent.width
                    Repeater {
                        model: view.signs
                        ImportExportTradeEntry {
                            width: entries.width
                            visible: view.paysHonour === (modelData === "honorScore")
                            resource: modelData
                            sprite: modelData
                        }
                    }
                }
            }
        }
    }
    Dock {
        id: payDock
        visible: view.isTrade
        WaitableButton {
            id: pay
            width: parent.width
            height: Math.max(56, implicitHeight)
            textKey: "Merchant.ImportExport.Pay"
            onClicked: view.OnPurchaseClicked()
        }
    }

    // The item, once it is paid.
    Item {
        anchors { fill: parent; bottomMargin: takeDock.visible ? takeDock.space : Theme.large }
        visible: view.isPaid

        Item {
            id: picture
            anchors {
                left: parent.left
                top: parent.top
                bottom: view.isWide ? parent.bottom : words.top
                bottomMargin: Theme.large
            }
            width: view.isWide ? parent.width / 2 : parent.width
            readonly property real ring: Math.max(80, Math.min(height - Theme.large, width - 2 * Theme.large, 316))

            Glow { strength: view.isClaimed ? 0.2 : 0.6 }
            ItemPicture {
                anchors.centerIn: parent
                width: picture.ring - 28
                height: width
                radius: width / 2
                image: view.item.image
                tone: view.item.tone
                opacity: view.isClaimed ? 0.35 : 1
            }
            Rectangle {
                anchors.centerIn: parent
                width: picture.ring
                height: width
                radius: width / 2
                color: "transparent"
                border { width: 8; color: view.isClaimed ? Theme.hairline : Theme[view.item.tone] }
            }
            Count {
                // The badge sits on the ring at its lower right.
                anchors {
                    centerIn: parent
                    horizontalCenterOffset: picture.ring * 0.35
                    verticalCenterOffset: picture.ring * 0.35
                }
                visible: !view.isClaimed
                color: Theme[view.item.tone]
                Figure { text: "1"; color: Theme.onBright; font.bold: true; Accessible.ignored: true }
            }
        }
        Column {
            id: words
            anchors {
                right: parent.right
                bottom: parent.bottom
                bottomMargin: view.isWide ? Math.max(0, (parent.height - height) / 2) : Theme.small
                rightMargin: view.isWide ? Theme.large : Math.max(view.edge, Theme.huge)
            }
            width: view.isWide ? parent.width / 2 - Theme.large : parent.width - 2 * anchors.rightMargin
            spacing: Theme.small

            Row {
                spacing: Theme.small
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    textKey: "Generic.YouReceive"
                    parameters: [""]
                    lineHeight: 1
                }
                Badge {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: view.item.rarityKey
                    color: Qt.tint(Theme.surface, Qt.alpha(Theme[view.item.tone], 0.3))
                    label { textKey: view.item.rarityKey; color: Theme[view.item.tone] }
                }
            }
            Title {
                width: parent.width
                text: view.item.name
                textFormat: Text.PlainText
                font.pixelSize: Theme.greetingSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.detailSize
                wrapMode: Text.NoWrap
                lineHeight: 1.05
            }
            Label { width: parent.width; visible: view.isClaimed; textKey: "LOCA_PREMIUM_IMPORT_COME_BACK_TOMORROW" }
            Label {
                width: parent.width
                visible: !view.isClaimed && view.swaps > 0 && swap.price.amount
                textKey: "locaPremiumImportChangeItem"
                parameters: [swap.price.words, view.swaps]
            }
        }
    }
    Dock {
        id: takeDock
        visible: view.isPaid && !view.isClaimed

        YouHave { anchors.right: parent.right; price: swap.owned }
        Row {
            width: parent.width
            spacing: Theme.small
            PriceButton {
                id: swap
                width: Math.min(parent.width * 0.42, 132 * Theme.textScale)
                role: TextButton.Role.Plain
                tells: false
            }
            WaitableButton {
                id: claim
                width: parent.width - swap.width - parent.spacing
                height: swap.height
                textKey: "Merchant.ImportExport.Claim"
                onClicked: view.OnTakeButtonClicked()
            }
        }
    }
    BusyDots { anchors.centerIn: parent; visible: view.stage === ImportExportMerchant.Stage.Loading }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: view.stage === ImportExportMerchant.Stage.Failed
        failed: true
        onRetried: view.RefreshOffer()
    }
}
