import QtQuick
import Zorna.Cells
import Zorna.Inputs
import Zorna.Kit
import Zorna.Market
import Zorna.Offers

// A column of the market. The storage takes what height is left.
SingleResourceEntryBase {
    id: entry

    // The height that this column needs below the storage; `foot` is the height that all columns give it.
    readonly property real least: amount.height + buy.implicitHeight + 2 * Theme.small
    property real foot: least
    // In low windows the storage stands beside the amount.
    property bool beside: false
    readonly property real edge: beside ? width * 0.36 + Theme.small : 0

    input: amount
    buyButton: buy

    StorageTank {
        id: tank
        width: entry.beside ? entry.edge - Theme.small : parent.width
        height: entry.beside ? entry.height : Math.max(0, entry.height - entry.foot)
        plain: true
        storage: entry.storage
        Accessible.role: Accessible.StaticText
    }

    Item {
        x: entry.edge
        y: entry.beside ? 0 : tank.height + Theme.small
        width: parent.width - x
        height: amount.height

        AmountInput {
            id: amount
            width: parent.width
            height: Math.max(60, caption.height + 44 * Theme.textScale)
            enabled: !entry.full
            centered: true
            canBeZero: true
            canBeEmpty: false
            canBeNegative: false
            spokenName: entry.storage.name
            editor { verticalAlignment: TextInput.AlignBottom; bottomPadding: Theme.small + 2 }
        }
        Label {
            id: caption
            width: parent.width
            y: Theme.small
            horizontalAlignment: Text.AlignHCenter
            text: entry.storage.name
            color: entry.full ? Theme.off : Theme.label
            font.pixelSize: Theme.labelSize
            lineHeight: 1
            wrapMode: Text.NoWrap
            elide: Text.ElideRight
            Accessible.ignored: true
        }
    }
    PriceButton {
        id: buy
        x: entry.edge
        y: entry.height - height
        width: parent.width - x
        height: entry.foot - amount.height - 2 * Theme.small
        role: TextButton.Role.Plain
        tells: false
        subject: [entry.storage.name, cheaper.visible ? sale.text : ""].filter(Boolean).join(", ")
        storeKey: "General.Purchase"
    }
    // Marks a resource that is cheaper than usual.
    Badge {
        id: cheaper
        visible: entry.discounted && !entry.full
        x: buy.x + buy.width - width + 4
        y: buy.y - 7
        color: Theme.good
        text: "%"
        Accessible.ignored: true

        Label { id: sale; visible: false; textKey: "PROMO_TYPE_SALE" }
    }
}
