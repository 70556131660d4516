import QtQuick
import Zorna.Kit
import Zorna.Offers

// What the player has to pay with.
Row {
    id: have

    property alias sprite: price.sprite
    property alias amount: price.amount
    property alias signColor: price.signColor

    spacing: Theme.small
    // Not beside what is free.
    visible: amount

    Label { textKey: "Generic.YouHave"; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1 }
    Price { id: price; size: Theme.detailSize }
}
