import QtQuick
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Offers

// Gives all slots of a tier free, or brings back what was there before.
LifeformResetBase {
    id: card

    readonly property bool restores: technologies.length > 0

    implicitHeight: content.height
    resetFree: free
    resetWithDm: paid
    restore: back

    Column {
        id: content
        width: parent.width
        spacing: Theme.medium

        Title { width: parent.width; textKey: card.restores ? "Evolution.RestoreTitle" : "Lifeforms.Techtree.Reset.Title"; parameters: [card.tier]; font.pixelSize: Theme.dialogTitleSize; lineHeight: 1.1 }
        Label { width: parent.width; visible: !card.restores; textKey: "Evolution.ResetText" }
        Column {
            width: parent.width
            visible: card.restores
            Repeater { model: card.technologies; LifeformListEntry { width: content.width; technology: modelData } }
        }
        PriceButton { id: back; width: parent.width; visible: card.restores }
        PriceButton { id: free; width: parent.width; visible: !card.restores }
        PriceButton { id: paid; width: parent.width; visible: !card.restores && card.hasPrice; namesPrice: false }
    }
}
