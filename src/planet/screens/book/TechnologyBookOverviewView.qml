import QtQuick
import Zorna.Book
import Zorna.Images
import Zorna.Kit
import Zorna.Scrolling

TechnologyBookOverview {
    id: book

    Rectangle { anchors.fill: parent; color: Qt.alpha(Theme.space, 0.72) }
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        horizontal: false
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
                    PressableCard {
                        id: topic
                        width: list.width
                        height: name.height + signs.height + Theme.medium + 2 * Theme.large
                        Accessible.name: name.text
                        onClicked: book.OnTopicClicked(index)

                        Label {
                            id: name
                            anchors { left: parent.left; right: arrow.left; top: parent.top; margins: Theme.large }
                            textKey: modelData.nameKey
                            color: Theme.heading
                            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                            lineHeight: 1
                        }
                        Icon { id: arrow; anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter } glyph: Glyphs.forward; size: Theme.detailSize; color: Theme.off }
                        // What is to be found there.
                        Row {
                            id: signs
                            anchors { left: name.left; bottom: parent.bottom; bottomMargin: Theme.large }
                            spacing: Theme.medium
                            Repeater {
                                model: modelData.sprites
                                Sprite { visible: x + width < topic.width - Theme.vast - Theme.large; name: modelData; size: 26; color: Theme.label }
                            }
                        }
                    }
                }
            }
        }

        ScrollBar {}
    }
}
