import QtQuick
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit
import Zorna.Marks
import Zorna.Merchants

ResourceTradeEntryBase {
    id: row

    // Set while all amounts are 0: the player is led to them, except where the storage is full.
    property bool asked: false
    property string sprite

    implicitHeight: amount.height
    input: amount

    AmountInput {
        id: amount
        width: parent.width
        visible: !row.traded
        canBeZero: true
        canBeEmpty: false
        canBeNegative: false
        sprite: row.sprite
        name: row.name
        detail {
            textKey: "Merchant.Exchange.RateAndRoom"
            parameters: [row.rate, row.room]
            color: row.full ? Theme.warning : Theme.label
        }
        ActionHighlighter { actions: ["call_resource_trader"]; active: row.asked && amount.max > 0 }
    }
    Item {
        anchors { fill: parent; leftMargin: Theme.medium; rightMargin: Theme.large }
        visible: row.traded

        Sprite {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            name: row.sprite
            size: 28
        }
        Column {
            anchors {
                left: sign.right
                leftMargin: Theme.medium
                right: given.left
                rightMargin: Theme.small
                verticalCenter: parent.verticalCenter
            }
            Label { width: parent.width; text: row.name; lineHeight: 1; wrapMode: Text.NoWrap; elide: Text.ElideRight }
            Label {
                width: parent.width
                textKey: "Merchant.Exchange.Rate"
                parameters: [row.rate]
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
        }
        Figure {
            id: given
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            text: row.given || selling.text
            color: row.given ? Theme.hostileText : Theme.label
            font.weight: Font.DemiBold
        }
        Label { id: selling; visible: false; textKey: "LOCA_TRADER_SELLING" }
    }
}
