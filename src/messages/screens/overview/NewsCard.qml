import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Messages
import Zorna.Scrolling

// All rows on one card under the thumb, above them a world.
Item {
    id: overview

    property NewsOverview panel
    readonly property real edge: Theme.edgeOf(width)

    anchors.fill: parent

    Planet {
        // Wide windows have room beside the card.
        x: overview.edge > Theme.huge ? parent.width - overview.edge - size / 3 : parent.width * 0.3
        y: -10
        size: Math.min(400, parent.height * 0.6)
        look: "terra-4711"
        opacity: 0.9
    }
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        content: Item {
            width: overview.width
            height: Math.max(overview.height, card.height + 2 * Theme.large)
            Card {
                id: card
                anchors {
                    left: parent.left
                    right: parent.right
                    bottom: parent.bottom
                    leftMargin: overview.edge
                    rightMargin: overview.edge
                    bottomMargin: Theme.large
                }
                height: rows.height
                Column {
                    id: rows
                    width: parent.width
                    Repeater {
                        id: each
                        model: overview.panel.rows.length
                        NewsRow {
                            width: rows.width
                            news: overview.panel.rows[index]
                            last: index === each.count - 1
                            onClicked: overview.panel.Open(index)
                        }
                    }
                }
            }
        }
        ScrollBar {}
    }
}
