import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Scrolling

// The look of a form: what it is for, its inputs and its buttons, in one column that can be scrolled above a keyboard.
// The world that has welcomed the player rises in the room that they leave.
BoundedScrollRect {
    id: page

    default property alias fields: column.data
    property alias headlineKey: headline.textKey
    property alias explanationKey: explanation.textKey
    // Whether large texts on a small phone leave little room. The button that sends the form has to stay in sight.
    readonly property bool isTight: height < 450 * Theme.textScale

    readonly property bool isOnItsSide: Theme.isOnItsSide(page)
    readonly property real free: page.height - column.y - column.height

    anchors.fill: parent
    Planet {
        z: -1
        x: page.isOnItsSide ? page.width - size / 2 : (page.width - size) / 2
        y: page.isOnItsSide ? (page.height - size) / 2 : page.height - Math.min(size * 0.5, page.free - 2 * Theme.huge)
        visible: page.isOnItsSide || page.free > 120
        look: "terra-4711"
        size: page.isOnItsSide ? 0.88 * page.height
            : Math.max(420, Math.min(1.4 * page.width, 1.6 * Theme.readableWidth))
        opacity: 0.8
    }
    SoftEnds {}
    content: Item {
        width: page.width
        height: Math.max(page.height, column.height + 2 * Theme.huge)

        Column {
            id: column
            x: (parent.width - width) / 2
            // The form stands a little above the middle, where the eye rests.
            y: Math.max(page.isOnItsSide ? Theme.small : Theme.huge, (parent.height - height) * 0.38)
            width: Math.min(parent.width - 2 * Theme.large, Theme.readableWidth)
            spacing: page.isOnItsSide ? Theme.small : page.height < 560 ? Theme.medium : Theme.large

            Title {
                id: headline
                font.pixelSize: page.isTight ? Theme.dialogTitleSize : Theme.titleSize
                width: parent.width
                visible: text !== ""
            }
            Label {
                id: explanation
                width: parent.width
                visible: text !== ""
                color: Theme.label
                bottomPadding: page.isOnItsSide ? 0 : Theme.small
            }
        }
    }
}
