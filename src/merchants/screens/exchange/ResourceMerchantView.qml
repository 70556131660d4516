import QtQuick
import Zorna.Choices
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Merchants

ResourceMerchant {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)

    tabs: tabs
    market: market

    TabView {
        id: tabs
        anchors {
            left: parent.left
            right: parent.right
            top: parent.top
            leftMargin: view.edge
            rightMargin: view.edge
        }
        Tab { tabId: 0; width: tabs.width / 2 - 2; textKey: "Merchant.Resources.Market" }
        Tab {
            tabId: 1
            width: tabs.width / 2 - 2
            textKey: "Merchant.Resources.Exchange"
            ActionHighlighter { actions: ["call_resource_trader"]; active: view.tab !== 1 }
        }
    }
    Item {
        id: place
        anchors { fill: parent; topMargin: tabs.height + Theme.medium }

        Item {
            anchors.fill: parent
            visible: view.tab === 0

            Column {
                id: explanation
                anchors { left: parent.left; right: parent.right; leftMargin: view.edge; rightMargin: view.edge }
                // In low windows the market needs every line.
                visible: place.height > 520

                Pressable {
                    id: expand
                    property bool open: false
                    width: parent.width
                    height: Theme.touch
                    Accessible.name: question.text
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
            Item { id: market; anchors { fill: parent; topMargin: explanation.visible ? explanation.height : 0 } }
        }
        ExchangeMerchant { anchors.fill: parent; visible: view.tab === 1; edge: view.edge }
    }
}
