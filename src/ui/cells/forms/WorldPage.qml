import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// A page with something large to look at, a title, what there is to know and the one thing to do. The picture takes
// what the rest leaves and goes when that is little; the button stays in sight, and the texts scroll where they have
// to.
Item {
    id: page

    // The picture, which fills its place:
    // `scenery: Planet { anchors.centerIn: parent; size: Math.min(parent.width, parent.height) }`
    property alias scenery: stage.data
    property alias titleKey: title.textKey
    property alias title: title
    // What there is to know or to enter: `FactRow`s, fields.
    default property alias facts: column.data
    // The button of the next step.
    property alias foot: foot.data

    anchors.fill: parent

    BoundedScrollRect {
        id: view
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: foot.top }
        clip: content.height > height + 1
        SoftEnds {}
        content: Item {
            width: view.width
            height: Math.max(view.height, column.height + Theme.huge)

            Item {
                id: stage
                width: parent.width
                height: column.y
                visible: height > 96
            }
            Column {
                id: column
                x: Theme.edgeOf(view.width) + Theme.small
                y: parent.height - height
                width: parent.width - 2 * x
                spacing: Theme.medium
                bottomPadding: Theme.huge

                Title {
                    id: title
                    width: parent.width
                    font.pixelSize: page.height < 500 ? Theme.titleSize : Theme.greetingSize
                    lineHeight: 1.1
                    bottomPadding: Theme.tiny
                }
            }
        }
    }
    Column {
        id: foot
        x: Theme.edgeOf(page.width)
        width: page.width - 2 * x
        anchors { bottom: parent.bottom; bottomMargin: Theme.large + Theme.bottomRoom }
        spacing: Theme.medium
    }
}
