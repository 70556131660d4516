import QtQuick
import Zorna.Choices
import Zorna.Kit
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
        anchors { fill: parent; topMargin: tabs.height + Theme.medium }

        Item { id: market; anchors.fill: parent; visible: view.tab === 0 }
        ExchangeMerchant { anchors.fill: parent; visible: view.tab === 1; edge: view.edge }
    }
}
