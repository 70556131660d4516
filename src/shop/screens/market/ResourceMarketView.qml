import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Market
import Zorna.Marks
import Zorna.Offers
import Zorna.Scrolling

ResourceMarket {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)

    anchors.fill: parent
    entries: [metal, crystal, deuterium]
    bulkButton: all

    BoundedScrollRect {
        id: scroll
        anchors { fill: parent; bottomMargin: dock.space + Theme.medium }
        visible: view.known
        clip: true
        SoftEnds {}
        content: Column {
            Column {
                id: explanation
                x: view.edge
                width: scroll.width - 2 * x

                Pressable {
                    id: expand
                    property bool open: false
                    width: parent.width
                    height: Theme.touch
                    Accessible.name: question.text
                    Accessible.checkable: true
                    Accessible.checked: open
                    onClicked: open = !open
                    FocusRing {}
                    Row {
                        anchors.centerIn: parent
                        spacing: Theme.small
                        Label {
                            id: question
                            textKey: "Merchant.Resources.PricesQuestion"
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1
                            wrapMode: Text.NoWrap
                        }
                        Icon {
                            anchors.verticalCenter: parent.verticalCenter
                            glyph: expand.open ? Glyphs.up : Glyphs.down
                            size: Theme.labelSize
                            color: Theme.label
                        }
                    }
                }
                VerticalFlyOut {
                    width: parent.width
                    shown: expand.open
                    Label {
                        width: parent.width
                        bottomPadding: Theme.medium
                        horizontalAlignment: Text.AlignHCenter
                        textKey: "Merchant.Resources.Prices"
                        color: Theme.label
                        font.pixelSize: Theme.detailSize
                    }
                }
            }
            Row {
                id: columns
                readonly property real part: (scroll.width - 2 * view.edge - 2 * spacing) / 3
                // The height of what stands below the storages. Where there is little room, the storages become lower
                // first, but only to a point.
                readonly property real foot: Math.max(metal.least, crystal.least, deuterium.least)
                // Decides whether the storages stand beside the amounts. Their own height must not count here, as it
                // follows from this.
                readonly property bool isLow: scroll.height < 220 * Theme.textScale && part >= 180
                readonly property real tall: isLow ? foot - Theme.small
                    : Math.max(foot + 90 * Theme.textScale, Math.min(scroll.height - explanation.height, foot + 480))
                leftPadding: view.edge
                spacing: Theme.small
                SingleResourceEntry {
                    id: metal
                    width: columns.part
                    height: columns.tall
                    foot: columns.foot
                    beside: columns.isLow
                    resource: "metal"
                }
                SingleResourceEntry {
                    id: crystal
                    width: columns.part
                    height: columns.tall
                    foot: columns.foot
                    beside: columns.isLow
                    resource: "crystal"
                }
                SingleResourceEntry {
                    id: deuterium
                    width: columns.part
                    height: columns.tall
                    foot: columns.foot
                    beside: columns.isLow
                    resource: "deuterium"
                }
            }
        }
    }
    Dock {
        id: dock
        visible: view.known
        Item {
            width: parent.width
            height: all.y + all.height
            YouHave {
                id: have
                x: dock.isLow ? 0 : parent.width - width
                y: dock.isLow ? (all.height - height) / 2 : 0
                price: money.owned
            }
            PriceButton {
                id: all
                x: dock.isLow ? have.width + Theme.large : 0
                y: dock.isLow ? 0 : have.height + Theme.medium
                width: parent.width - x
                role: way.leadsElsewhere ? TextButton.Role.Plain : TextButton.Role.Main
                tells: false
                storeKey: "General.Purchase"
                ActionHighlighter { id: way; active: false }
            }
        }
    }
    OwnedAmount { id: money }
    BusyDots { anchors.centerIn: parent; visible: !view.known && view.loading }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        // This also appears after a purchase, which reads the prices anew and can lose them.
        visible: !view.known && !view.loading
        failed: true
        onRetried: view.UpdateResourceShop()
    }
}
