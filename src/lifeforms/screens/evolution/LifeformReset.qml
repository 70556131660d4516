import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Offers

// Gives all slots of a tier free, or brings back what was there before.
LifeformResetBase {
    id: card

    property bool isLow: false
    readonly property bool restores: technologies.length > 0

    implicitHeight: content.height
    resetFree: free
    resetWithDm: paid
    restore: back

    Column {
        id: content
        width: parent.width
        spacing: card.isLow ? Theme.small : Theme.medium

        Title {
            width: parent.width
            textKey: card.restores ? "Evolution.RestoreTitle" : "Lifeforms.Techtree.Reset.Title"
            parameters: [card.tier]
            font.pixelSize: card.isLow ? Theme.headingSize : Theme.dialogTitleSize
            lineHeight: 1.1
        }
        Label { width: parent.width; visible: !card.restores; textKey: "Evolution.ResetText" }
        Grid {
            width: parent.width
            visible: card.restores
            columns: 2
            columnSpacing: Theme.medium
            rowSpacing: card.isLow ? Theme.tiny : Theme.small
            Repeater {
                model: card.technologies
                Row {
                    spacing: Theme.small
                    Sprite {
                        id: sign
                        anchors.verticalCenter: parent.verticalCenter
                        name: modelData.sprite
                        size: 20
                        color: Theme.text
                    }
                    Label {
                        anchors.verticalCenter: parent.verticalCenter
                        width: (content.width - Theme.medium) / 2 - sign.width - parent.spacing
                        text: modelData.name
                        textFormat: Text.PlainText
                        lineHeight: 1
                        wrapMode: Text.NoWrap
                        elide: Text.ElideRight
                    }
                }
            }
        }
        Label {
            width: parent.width
            visible: card.restores && text
            text: card.until
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
        PriceButton { id: back; width: parent.width; visible: card.restores; tells: isRefused }
        PriceButton { id: paid; width: parent.width; visible: !card.restores && card.hasPrice; namesPrice: false }
        PriceButton { id: free; width: parent.width; visible: !card.restores; tells: isRefused }
    }
}
