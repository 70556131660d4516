import QtQuick
import Zorna.Kit
import Zorna.Offers
import Zorna.Scrolling

// One of several classes to swipe through: its sign, what it brings, and the button that chooses it. The signs of its
// neighbours show at the edges. In low windows the sign gives way first.
Item {
    id: page

    // The large sign, which can be any item with a `size`: `hero: Medal { sprite: ... }`.
    property Item hero
    property alias name: title.text
    property var effects: []
    // The player has this class.
    property bool active: false
    // What stands between the effects and the button.
    default property alias more: below.data
    property alias foot: foot.data

    // How many pages this one is away from the middle of the screen.
    readonly property real distance: parent?.parent ? (parent.x + parent.parent.x) / Math.max(1, width) : 0
    readonly property real nearness: 1 - Math.min(1, Math.abs(distance))
    readonly property bool isLow: width > 1.3 * height
    // In the lowest windows the button stands below the sign, so that the words have all the height.
    readonly property bool isFlat: isLow && height < 250 * Theme.textScale
    readonly property real edge: isLow ? Theme.large : Theme.edgeOf(width)
    readonly property real room: isFlat ? foot.y : isLow ? page.height : words.y - Theme.huge
    readonly property real largest: Math.max(0, Math.min(316, isLow ? width * 0.36 : width * 0.8, room))

    onHeroChanged: hero.parent = stage

    Item {
        id: stage
        visible: page.largest >= (page.isFlat ? 1.5 : 2) * Theme.touch
        x: (page.isLow ? page.width * 0.22 : page.width / 2 - page.distance * 0.41 * page.width)
        y: page.isLow ? page.room / 2 : page.room / 2 + Theme.small
        opacity: 0.5 + 0.5 * page.nearness
    }
    Binding { target: page.hero; property: "size"; value: page.largest * (0.57 + 0.43 * page.nearness) }
    Binding { target: page.hero; property: "x"; value: -(page.hero?.width ?? 0) / 2 }
    Binding { target: page.hero; property: "y"; value: -(page.hero?.height ?? 0) / 2 }

    Item {
        id: words

        readonly property real most: page.isFlat ? page.height - Theme.medium : page.height - foot.height - Theme.huge
        readonly property real needed: title.height + Theme.medium + list.height

        anchors { right: parent.right; rightMargin: page.edge + Theme.small }
        y: page.isFlat ? (page.height - height) / 2 : foot.y - Theme.medium - height
        width: (page.isLow ? page.width * 0.56 : page.width) - 2 * (page.edge + Theme.small)
        height: Math.min(needed, most)

        Row {
            id: title

            property alias text: name.text

            width: parent.width
            spacing: Theme.medium

            Title {
                id: name
                width: Math.min(implicitWidth, title.width - (mark.visible ? mark.width + title.spacing : 0))
                font.pixelSize: page.isFlat ? Theme.titleSize : Theme.greetingSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.headingSize
                lineHeight: 1.1
                wrapMode: Text.NoWrap
            }
            Row {
                id: mark
                anchors.verticalCenter: name.verticalCenter
                visible: page.active
                spacing: 6
                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    glyph: Glyphs.success
                    size: Theme.textSize
                    color: Theme.good
                }
                Label {
                    textKey: "ClassSelection.Active"
                    color: Theme.good
                    font.weight: Font.DemiBold
                    lineHeight: 1
                    wrapMode: Text.NoWrap
                }
            }
        }
        BoundedScrollRect {
            id: scroll
            anchors {
                left: parent.left
                right: parent.right
                top: title.bottom
                topMargin: Theme.medium
                bottom: parent.bottom
            }
            // The view reaches to the edge, where the scroll bar stands.
            anchors.rightMargin: -words.anchors.rightMargin
            clip: list.height > height
            movementType: BoundedScrollRect.Clamped
            content: Column {
                id: list
                width: words.width
                spacing: Theme.small

                Repeater { model: page.effects; Effect { width: list.width; text: modelData } }
                Column { id: below; width: parent.width }
            }
            ScrollBar {}
        }
    }
    Column {
        id: foot
        x: page.isFlat ? page.edge : page.width - page.edge - width
        anchors.bottom: parent.bottom
        // In low windows the button stands beside the sign, also on tablets.
        anchors.bottomMargin: page.isLow && !page.isFlat
            ? Math.max(0, (page.height - words.height - Theme.medium - height) / 2) : 0
        width: page.isFlat ? 0.44 * page.width - 2 * page.edge : words.width + 2 * Theme.small
    }
}
