import QtQuick
import Zorna.Kit
import Zorna.Prices

// Says how much the player has to pay with.
Row {
    property alias price: price.price

    spacing: Theme.small
    // The row is hidden beside something that is free.
    visible: price.price.amount
    Accessible.role: Accessible.StaticText
    Accessible.name: have.text + " " + price.price.spoken

    Label { id: have; textKey: "Generic.YouHave"; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1 }
    Price { id: price; size: Theme.detailSize }
}
