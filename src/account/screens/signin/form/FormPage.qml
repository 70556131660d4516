import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// The look of a form: what it is for, its inputs and its buttons, in one column that can be scrolled above a keyboard.
BoundedScrollRect {
    id: page

    default property alias fields: column.data
    property alias headlineKey: headline.textKey
    property alias explanationKey: explanation.textKey
    // The button that sends the form stays in sight on a small phone with large texts.
    readonly property bool isTight: height < 450 * Theme.textScale

    anchors.fill: parent
    horizontal: false
    content: Item {
        width: page.width
        height: Math.max(page.height, column.height + 2 * Theme.huge)

        Column {
            id: column
            x: (parent.width - width) / 2
            // A little above the middle, where the eye rests.
            y: Math.max(Theme.huge, (parent.height - height) * 0.38)
            width: Math.min(parent.width - 2 * Theme.large, Theme.readableWidth)
            spacing: page.height < 560 ? Theme.medium : Theme.large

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
                bottomPadding: Theme.small
            }
        }
    }
}
