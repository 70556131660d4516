import QtQuick
import Zorna.Images
import Zorna.Kit

// An amount of one currency, behind it what it was before a discount, or below it where the width is too small.
Flow {
    id: price

    property string sprite: "darkmatter"
    property string amount
    property string oldAmount
    property int size: Theme.headingSize
    property color color: Theme.heading
    property color signColor: Theme.premium

    spacing: 6

    Row {
        id: now
        spacing: price.spacing
        Sprite {
            anchors.verticalCenter: parent.verticalCenter
            name: price.sprite
            size: Math.round(price.size * 1.15)
            color: price.signColor
        }
        Figure { text: price.amount; color: price.color; font { pixelSize: price.size; weight: Font.DemiBold } }
    }
    Figure {
        height: now.height
        verticalAlignment: Text.AlignVCenter
        visible: price.oldAmount
        text: price.oldAmount
        color: Qt.alpha(price.color, 0.7)
        font { pixelSize: Math.round(price.size * 0.85); strikeout: true }
    }
}
