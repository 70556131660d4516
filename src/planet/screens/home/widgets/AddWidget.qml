import QtQuick
import Zorna.Kit

// A free place among the compact widgets.
Pressable {
    id: place

    implicitHeight: Math.max(72, sign.height + word.height + Theme.huge)
    nameKey: "HomeWorld.Widgets"
    Accessible.name: word.text + ", " + name

    PressableFace { atRest: Qt.alpha(Theme.surface, 0.6); touched: Theme.raised; edge: Theme.hairline }
    Column {
        anchors.centerIn: parent
        spacing: Theme.small

        Icon { id: sign; anchors.horizontalCenter: parent.horizontalCenter; glyph: Glyphs.add; size: Theme.textSize }
        Label {
            id: word
            anchors.horizontalCenter: parent.horizontalCenter
            textKey: "Widgets.Add"
            color: Theme.label
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
            lineHeight: 1
        }
    }
}
