import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Lobby
import Zorna.Scrolling

// The rows of a list of universes, or what stands in their place.
BoundedScrollRect {
    id: scroll

    property alias model: rows.model
    property alias delegate: rows.delegate
    property alias emptyTitleKey: nothing.titleKey
    property alias emptyTextKey: nothing.textKey

    content: ListView {
        id: rows
        width: scroll.width
        height: scroll.height
        cacheBuffer: 400
    }

    // The scroll bar stands beside the cards.
    ScrollBar { anchors.rightMargin: -Theme.medium }
    EmptyPlace {
        id: nothing
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: rows.count === 0
        sign: Glyphs.planet
    }
}
