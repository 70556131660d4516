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
        Accessible.role: Accessible.StaticText
        Accessible.name: [row.name, given.text, terms.text].join(", ")

        Sprite {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            name: row.sprite
            size: 28
        }
        Column {
            id: words
            anchors {
                left: sign.right
                leftMargin: Theme.medium
                right: parent.right
                verticalCenter: parent.verticalCenter
            }
            Label {
                width: parent.width - given.width - Theme.small
                text: row.name
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
            Label {
                id: terms
                width: parent.width
                textKey: "Merchant.Exchange.RateAndRoom"
                parameters: [row.rate, row.room]
                color: Theme.label
                font.pixelSize: Theme.detailSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
        }
        Figure {
            id: given
            anchors { right: parent.right; top: words.top }
            text: row.given || selling.text
            color: row.given ? Theme.hostileText : Theme.label
            font.weight: Font.DemiBold
        }
        Label { id: selling; visible: false; textKey: "LOCA_TRADER_SELLING" }
    }
}
