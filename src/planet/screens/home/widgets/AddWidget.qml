import QtQuick
import Zorna.Kit

// A free place among the compact widgets.
Pressable {
    id: place

    // The place is only a line high, with its sign beside the word.
    property bool isLine: false

    implicitHeight: isLine ? Math.max(Theme.touch, word.height + Theme.large)
        : Math.max(72, sign.height + word.height + Theme.huge)
    Accessible.name: word.text

    PressableFace { atRest: Qt.alpha(Theme.surface, 0.6); touched: Theme.raised; edge: Theme.hairline }
    Grid {
        anchors.centerIn: parent
        columns: place.isLine ? 2 : 1
        spacing: Theme.small
        horizontalItemAlignment: Grid.AlignHCenter
        verticalItemAlignment: Grid.AlignVCenter

        Icon { id: sign; glyph: Glyphs.add; size: place.isLine ? Theme.detailSize : Theme.textSize }
        Label {
            id: word
            textKey: place.isLine ? "HomeWorld.Widgets" : "Widgets.Add"
            color: Theme.label
            font { pixelSize: place.isLine ? Theme.detailSize : Theme.labelSize; weight: Font.DemiBold }
            lineHeight: 1
        }
    }
}
