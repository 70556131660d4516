import QtQuick
import Zorna.Book
import Zorna.Kit
import Zorna.Scrolling

TechnologyBookGroup {
    id: book

    Rectangle { anchors.fill: parent; color: Qt.alpha(Theme.space, 0.72) }
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        content: Item {
            width: scroll.width
            height: tiles.height + 2 * Theme.large

            BookTiles {
                id: tiles
                x: (parent.width - width) / 2
                y: Theme.large
                width: Math.min(parent.width - 2 * Theme.large, 760)
                model: book.tiles
                onChosen: place => book.OnTopicClicked(place)
            }
        }

        ScrollBar {}
    }
}
