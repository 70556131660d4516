import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Prices

// Draws a price, wherever one is shown. The price before a discount stands behind it, or below it where the width is
// too small.
Flow {
    id: view

    property priceFace price
    property int size: Theme.headingSize
    property color color: price.share < 1 ? Theme.hostileText : price.gain ? Theme.good : Theme.heading
    // The colour of the sign, for a screen that wants another one than the sign's own.
    property color signColor
    // Whether the price keeps to its width among others in a line. Its letters then become smaller with those of the
    // others, and where sign and amount have too little room beside each other, the sign stands above the amount.
    property bool fits: false
    // Whether the price keeps to one line, however narrow.
    property bool isShort: false
    // Whether what is gained stands beside the amount, as long as the letters stay as large as they usually are.
    property bool tellsGain: false
    readonly property bool isNarrow: fits && !isShort && width < 76
    readonly property real room: width - (isNarrow ? 0 : sign.width + spacing)
    readonly property real leastSize: tellsGain ? Math.floor(size / Theme.textScale) : figure.minimumPixelSize
    readonly property alias figure: figure
    readonly property string full: !price.sprite ? price.words
        : price.amount + (tellsGain && price.gain ? " " + price.gain : "")

    spacing: isShort ? Theme.tiny : 6

    Grid {
        id: now
        columns: view.isNarrow || !view.price.sprite ? 1 : 2
        columnSpacing: view.spacing
        rowSpacing: 2
        verticalItemAlignment: Grid.AlignVCenter

        Sprite {
            id: sign
            visible: name
            name: view.price.sprite
            size: view.isShort ? 16 : Math.round(view.size * 1.15)
            color: view.signColor
        }
        UnifiedText {
            id: figure
            width: view.fits ? Math.min(view.room, Math.ceil(whole.advanceWidth) + 1) : implicitWidth
            text: view.price.brief && whole.advanceWidth * view.leastSize / view.size > view.room ? view.price.brief
                : view.full
            color: view.color
            font { family: Theme.figuresFamily; pixelSize: view.size; weight: Font.DemiBold }
            fontSizeMode: view.fits ? Text.Fit : Text.FixedSize
            minimumPixelSize: 11
            lineHeight: 1
            wrapMode: Text.NoWrap
            Accessible.name: view.price.spoken
        }
    }
    TextMetrics {
        id: whole
        text: view.fits ? view.full : ""
        font { family: Theme.figuresFamily; pixelSize: view.size; weight: Font.DemiBold }
    }
    Figure {
        height: now.height
        verticalAlignment: Text.AlignVCenter
        visible: text
        text: view.price.oldAmount
        color: Qt.alpha(view.color, 0.7)
        font { pixelSize: Math.round(view.size * 0.85); strikeout: true }
        Accessible.ignored: true
    }
}
