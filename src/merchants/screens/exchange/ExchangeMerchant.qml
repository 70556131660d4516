import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Merchants
import Zorna.Offers
import Zorna.Scrolling

ExchangeMerchantBase {
    id: view

    property real edge: Theme.large
    property storageFace none
    readonly property bool isCalled: called >= 0
    // A phone on its side: the storages stand beside the amounts.
    readonly property bool isWide: width > 1.3 * height

    rerollButton: reroll
    exchangeButton: exchange

    BoundedScrollRect {
        id: scroll
        anchors {
            fill: parent
            leftMargin: view.edge
            rightMargin: view.edge
            bottomMargin: dock.visible ? dock.space : 0
        }
        visible: view.known
        clip: true
        SoftEnds {}
        content: Flow {
            id: page
            width: scroll.width
            bottomPadding: Theme.large
            spacing: Theme.large

            Column {
                width: view.isWide && view.isCalled ? (page.width - page.spacing) / 2 : page.width
                spacing: Theme.medium

                Row {
                    id: tanks
                    width: parent.width
                    spacing: Theme.small
                    Repeater {
                        model: ResourceSigns.traded
                        StorageTank {
                            width: (tanks.width + tanks.spacing) / ResourceSigns.traded.length - tanks.spacing
                            height: Math.max(96 * Theme.textScale, Math.min(view.isCalled ? 270 : 440,
                                scroll.height - hint.height - 2 * Theme.large - (view.isWide || !view.isCalled ? 0
                                    : rows.height + page.spacing)))
                            storage: view.storages[index] ?? none
                            chosen: index === view.called
                            plain: index === view.called
                            onClicked: view.OnEntrySelected(index)
                            ActionHighlighter { actions: ["call_resource_trader"]; active: !view.isCalled }
                        }
                    }
                }
                Label {
                    id: hint
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    textKey: view.isCalled ? "Merchant.Exchange.CallAnother" : "Merchant.Exchange.Call"
                    parameters: [view.callCost]
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                }
            }
            Column {
                id: rows
                width: view.isWide ? (page.width - page.spacing) / 2 : page.width
                visible: view.isCalled
                spacing: Theme.small
                Repeater {
                    model: ResourceSigns.traded
                    ResourceTradeEntry {
                        width: rows.width
                        resource: modelData
                        sprite: modelData
                        asked: !exchange.interactable
                    }
                }
            }
        }
    }
    Dock {
        id: dock
        visible: view.known && view.isCalled

        YouHave { anchors.right: parent.right; price: reroll.owned }
        Row {
            width: parent.width
            spacing: Theme.small
            PriceButton {
                id: reroll
                width: Math.min(parent.width * 0.42, 132 * Theme.textScale)
                role: TextButton.Role.Plain
                tells: false
            }
            WaitableButton {
                id: exchange
                width: parent.width - reroll.width - parent.spacing
                height: reroll.height
                textKey: "Merchant.Exchange.Do"
                onClicked: view.OnExchange()
                ActionHighlighter { actions: ["call_resource_trader"]; active: exchange.interactable }
            }
        }
    }
    BusyDots { anchors.centerIn: parent; visible: !view.known && !view.failed }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: !view.known && view.failed
        failed: true
        onRetried: view.Reload()
    }
}
