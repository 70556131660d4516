import QtQuick
import Zorna.Kit
import Zorna.Lobby
import Zorna.Scrolling

// The rows of a list of universes, or what stands in their place.
BoundedScrollRect {
    id: scroll

    property alias model: rows.model
    property alias delegate: rows.delegate
    property alias emptyTitleKey: emptyTitle.textKey
    property alias emptyTextKey: emptyText.textKey

    horizontal: false
    content: ListView {
        id: rows
        width: scroll.width
        height: scroll.height
        cacheBuffer: 400
    }

    ScrollBar {}
    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: rows.count === 0
        spacing: Theme.small

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            glyph: Glyphs.planet
            size: Theme.vast
            color: Theme.off
        }
        Label {
            id: emptyTitle
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
        }
        Label {
            id: emptyText
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.label
        }
    }
}
