import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Marks
import Zorna.Merchants
import Zorna.Scrolling

Merchant {
    id: view

    // On a phone on its side, two merchants stand beside each other, unless their names are too long for that.
    readonly property int columns: width > 1.3 * height && width > 460 * Theme.textScale ? 2 : 1
    readonly property int lines: 4 / columns
    readonly property real edge: Theme.edgeOf(width, 1.4)
    readonly property real air: width < 360 ? Theme.medium : width < 480 ? Theme.large : Theme.huge

    component Way: PressableCard {
        id: way
        property alias sprite: sign.name
        property alias textKey: name.textKey
        property alias detailKey: detail.textKey
        property color ink

        width: (ways.width - (view.columns - 1) * ways.spacing) / view.columns
        // The height of a merchant when all of them are in sight.
        readonly property real share: (scroll.height - 2 * Theme.large - (view.lines - 1) * ways.spacing) / view.lines
        height: Math.max(texts.height + 2 * Math.min(Theme.large, view.air - Theme.tiny), share)
        Accessible.name: name.text + ", " + detail.text

        Item {
            anchors { fill: parent; margins: 1 }
            clip: true
            Light {
                anchors.verticalCenter: parent.verticalCenter
                x: sign.x + sign.width / 2
                reach: 170
                color: Qt.alpha(way.ink, 0.24)
            }
        }
        Sprite {
            id: sign
            x: view.air
            anchors.verticalCenter: parent.verticalCenter
            size: Math.min(64, way.share * 0.45)
            color: way.ink
        }
        Column {
            id: texts
            anchors {
                left: sign.right
                leftMargin: view.air
                right: more.left
                rightMargin: Theme.small
                verticalCenter: parent.verticalCenter
            }
            spacing: Theme.tiny
            Title {
                id: name
                width: parent.width
                height: contentHeight
                font.pixelSize: Theme.dialogTitleSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.detailSize
                wrapMode: Text.WordWrap
                lineHeight: 1.1
            }
            Label { id: detail; width: parent.width; color: Theme.label; font.pixelSize: Theme.detailSize }
        }
        Icon {
            id: more
            anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
            glyph: Glyphs.forward
            size: Theme.detailSize
            color: Theme.label
        }
    }

    BoundedScrollRect {
        id: scroll
        anchors { fill: parent; leftMargin: view.edge; rightMargin: view.edge }
        SoftEnds {}
        content: Flow {
            id: ways
            width: scroll.width
            topPadding: Theme.small
            bottomPadding: Theme.large
            spacing: Theme.medium

            Way {
                sprite: "merchant"
                ink: Theme.chosen
                textKey: "Merchant.Resources.Name"
                detailKey: "Merchant.Resources.Detail"
                onClicked: view.OnClickResourceMerchant()
                ActionHighlighter { actions: ["call_resource_trader"] }
            }
            Way {
                sprite: "recycle"
                ink: Theme.good
                textKey: "Merchant.Scrap.Name"
                detailKey: "Merchant.Scrap.Detail"
                onClicked: view.OnClickScrapMerchant()
            }
            Way {
                sprite: "Transport-icon_flat"
                ink: Theme.premium
                textKey: "Merchant.ImportExport.Name"
                detailKey: "Merchant.ImportExport.Detail"
                onClicked: view.OnClickImportExportMerchant()
            }
            Way {
                sprite: "officers_2"
                ink: Theme.warning
                textKey: "Merchant.Auctioneer.Name"
                detailKey: "Merchant.Auctioneer.Detail"
                onClicked: view.OnClickAuctioneerMerchant()
            }
        }
    }
}
