import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Merchants
import Zorna.Offers
import Zorna.Scrolling

ScrapMerchant {
    id: view

    readonly property real edge: Theme.edgeOfRows(view)
    readonly property bool isEmpty: !counts.some(Boolean)
    // A phone on its side: what stands below each other elsewhere shares a line in the dock.
    readonly property bool isLow: height < 360

    row: AmountRow { width: ships.cell }
    ships: ships
    defenses: defenses
    missiles: missiles
    percentage: percentage
    bargainButton: bargain
    scrapButton: scrap

    component Group: Collapsible { width: groups.width; visible: value }

    BoundedScrollRect {
        id: scroll
        anchors { fill: parent; bottomMargin: dock.space }
        clip: true
        ScrollBar {}
        content: UnifiedTextGroup {
            width: scroll.width
            height: groups.height
            Column {
                id: groups
                x: view.edge
                width: parent.width - 2 * view.edge
                bottomPadding: Theme.large
                Group {
                    titleKey: "Technology.Ship"
                    value: view.counts[0]
                    AmountGrid { id: ships; width: groups.width }
                }
                Group {
                    titleKey: "Technology.Defense"
                    value: view.counts[1]
                    AmountGrid { id: defenses; width: groups.width }
                }
                Group {
                    titleKey: "Technology.Missile"
                    value: view.counts[2]
                    AmountGrid { id: missiles; width: groups.width }
                }
            }
        }
    }
    EmptyPlace {
        anchors {
            horizontalCenter: parent.horizontalCenter
            verticalCenter: parent.verticalCenter
            verticalCenterOffset: -dock.space / 2
        }
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: view.isEmpty
        titleKey: "Merchant.Scrap.Empty"
    }
    Dock {
        id: dock
        widest: groups.width

        Flow {
            id: terms

            // On a phone on its side, the percentage and the price share one line.
            readonly property real line: view.isLow ? Math.max(percentage.height, gain.height) : 0

            width: parent.width
            spacing: view.isLow ? Theme.large : dock.spacing

            Item {
                width: view.isLow ? terms.width * 0.3 : terms.width
                height: Math.max(terms.line, percentage.height)
                ProgressBar {
                    id: percentage
                    width: parent.width
                    anchors.verticalCenter: parent.verticalCenter
                    titleKey: "Merchant.Scrap.Pays"
                    color: Theme.warning
                }
            }
            Item {
                width: view.isLow ? terms.width * 0.7 - funds.width - 2 * terms.spacing : terms.width
                height: Math.max(terms.line, gain.height, retry.visible ? retry.height : 0)

                Row {
                    id: gain
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width
                    visible: !view.failed
                    // A pale price belongs to an earlier choice.
                    opacity: view.outdated ? 0.4 : 1
                    Behavior on opacity { NumberAnimation { duration: Theme.quick } }
                    Repeater {
                        model: ResourceSigns.traded
                        Row {
                            width: gain.width / ResourceSigns.traded.length
                            spacing: 6
                            Accessible.role: Accessible.StaticText
                            Accessible.name: amount.text + " " + resource.text

                            Label {
                                id: resource
                                visible: false
                                textKey: "ResourceType." + modelData[0].toUpperCase() + modelData.slice(1)
                            }
                            Sprite {
                                id: sign
                                anchors.verticalCenter: parent.verticalCenter
                                name: modelData
                                size: 22
                            }
                            Figure {
                                id: amount
                                anchors.verticalCenter: parent.verticalCenter
                                width: parent.width - sign.width - 3 * parent.spacing
                                text: view.paid[index] || "0"
                                color: Theme.heading
                                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                                fontSizeMode: Text.HorizontalFit
                                minimumPixelSize: 10
                            }
                        }
                    }
                }
                TextButton {
                    id: retry
                    anchors.horizontalCenter: parent.horizontalCenter
                    visible: view.failed
                    height: Theme.touch
                    role: TextButton.Role.Quiet
                    textKey: "Generic.Retry"
                    onClicked: view.UpdateOfferDisplay()
                }
            }
            Item {
                id: funds
                width: view.isLow ? have.width : terms.width
                height: Math.max(terms.line, have.height)
                YouHave {
                    id: have
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    price: bargain.owned
                }
            }
        }
        Row {
            width: parent.width
            spacing: Theme.small
            PriceButton {
                id: bargain
                width: Math.min(parent.width * 0.42, 132 * Theme.textScale)
                role: TextButton.Role.Plain
                tells: false
                waits: !view.paid.length && !view.failed
            }
            WaitableButton {
                id: scrap
                width: parent.width - bargain.width - parent.spacing
                height: bargain.height
                textKey: "Merchant.Scrap.Do"
                onClicked: view.ScrapButtonClick()
            }
        }
    }
}
