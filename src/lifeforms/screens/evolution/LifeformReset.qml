import QtQuick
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
        Label {
            width: parent.width
            visible: card.restores && text
            text: card.until
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
        PriceButton { id: back; width: parent.width; visible: card.restores; tells: isRefused }
        Column {
            width: parent.width
            visible: card.restores
            Repeater {
                model: card.technologies
                // A little closer than in a list, so that a phone shows all six.
                LifeformListEntry {
                    width: content.width
                    height: implicitHeight - Theme.tiny
                    technology: modelData
                }
            }
        }
        // The one that can be had now comes first, and the free one before the paid one.
        Item {
            width: parent.width
            height: free.height + (paid.visible ? content.spacing + paid.height : 0)
            visible: !card.restores
            PriceButton {
                id: free
                y: free.isRefused && paid.visible ? paid.height + content.spacing : 0
                width: parent.width
                tells: isRefused
            }
            PriceButton {
                id: paid
                y: free.isRefused ? 0 : free.height + content.spacing
                width: parent.width
                visible: card.hasPrice
                namesPrice: false
                storeKey: ""
            }
        }
    }
}
