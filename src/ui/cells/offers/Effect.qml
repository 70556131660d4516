import QtQuick
import Zorna.Kit

// Something that a class, an item or an officer brings.
Row {
    id: effect

    property alias text: what.text

    spacing: Theme.medium

    Icon { y: Theme.tiny; glyph: Glyphs.add; size: Theme.detailSize; color: Theme.good }
    Label { id: what; width: effect.width - 13 - effect.spacing; textFormat: Text.PlainText }
}
