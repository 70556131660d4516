import QtQuick
import Zorna.Book
import Zorna.Kit
import Zorna.Marks
import Zorna.Scrolling

TechnologyBookOverview {
    id: book

    Rectangle { anchors.fill: parent; color: Qt.alpha(Theme.space, 0.72) }
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        content: Item {
            width: scroll.width
            height: list.height + 2 * Theme.large

            Column {
                id: list
                x: (parent.width - width) / 2
                y: Theme.large
                width: Math.min(parent.width - 2 * Theme.large, Theme.readableWidth)
                spacing: Theme.medium

                Repeater {
                    model: book.topics
                    TopicListEntry {
                        width: list.width
                        nameKey: modelData.nameKey
                        sprites: modelData.sprites
                        onClicked: book.OnTopicClicked(index)
                        ActionHighlighter { technologies: modelData.kind; actions: ["visit_tech_tree"] }
                    }
                }
            }
        }

        ScrollBar {}
    }
}
