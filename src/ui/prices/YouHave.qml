import QtQuick
import Zorna.Kit
import Zorna.Prices

// What the player has to pay with.
Row {
    property alias price: price.price

    spacing: Theme.small
    // Not beside what is free.
    visible: price.price.amount

    Label { textKey: "Generic.YouHave"; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1 }
    Price { id: price; size: Theme.detailSize }
}
