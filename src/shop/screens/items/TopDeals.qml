import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers
import Zorna.Scrolling

// The items that are cheaper today: a row to swipe, or all of them below each other.
Column {
    id: deals

    property var items: []
    property real margin: Theme.large
    property bool open: false
    // Where the row would take too much room from the other items, only its title is shown, which unfolds it.
    property bool flat: false
    readonly property bool isFolded: flat && !open && items.length > 1
    readonly property real room: width - 2 * margin
    readonly property int across: room > 1.2 * Theme.readableWidth ? 2 : 1
    function partOf(room, gap) { return (room - (across - 1) * gap) / across }
    signal chosen(string item)

    spacing: Theme.small

    component Deal: PressableCard {
        id: deal
        property itemFace item
        readonly property bool isNarrow: width < 240
        implicitHeight: Math.max(80, texts.height + Theme.large)
        Accessible.name: [item.name, item.price.spoken, item.marks].filter(Boolean).join(", ")
        onClicked: deals.chosen(item.id)

        ItemPicture {
            id: picture
            x: 1
            y: 1
            width: Math.min(108, parent.width * (deal.isNarrow ? 0.26 : 0.34))
            height: parent.height - 2
            radius: Theme.cardRadius - 1
            image: deal.item.image
            tone: deal.item.tone

            Row {
                anchors { right: parent.right; top: parent.top; margins: 6 }
                spacing: Theme.tiny
                Mark { visible: deal.item.active; glyph: Glyphs.hourglass; ink: Theme.good }
                // A narrow picture has room for one mark.
                Mark {
                    visible: deal.item.held && !(deal.isNarrow && deal.item.active)
                    glyph: Glyphs.inventory
                    text: deal.item.held
                }
            }
        }
        Column {
            id: texts
            anchors {
                left: picture.right
                leftMargin: 14
                right: parent.right
                rightMargin: Theme.medium
                verticalCenter: parent.verticalCenter
            }
            spacing: Theme.small
            Label {
                id: name
                width: parent.width
                text: deal.item.name
                textFormat: Text.PlainText
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1.1
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Price {
                width: parent.width
                price: deal.item.price
                size: Theme.textSize
            }
        }
    }

    Item {
        x: deals.margin
        width: parent.width - 2 * x
        height: Math.max(title.height, all.height)

        Label {
            id: title
            anchors.verticalCenter: parent.verticalCenter
            textKey: "Shop.TopDeals"
            // While the row is folded the title is no heading, as nothing that follows belongs to it.
            color: deals.isFolded ? Theme.chosen : Theme.heading
            font { pixelSize: deals.isFolded ? Theme.detailSize : Theme.headingSize; weight: Font.DemiBold }
            lineHeight: 1
        }
        Pressable {
            id: all
            anchors.verticalCenter: parent.verticalCenter
            x: deals.isFolded ? 0 : parent.width - width
            visible: deals.items.length > 1
            width: link.width + (deals.isFolded ? title.width + Theme.small : 0)
            height: link.height + Theme.small
            Accessible.name: words.text
            Accessible.checkable: true
            Accessible.checked: deals.open
            onClicked: deals.open = !deals.open

            Row {
                id: link
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                spacing: 6
                Label {
                    id: words
                    textKey: "Shop.AllDeals"
                    parameters: [deals.items.length]
                    color: Theme.chosen
                    font.pixelSize: Theme.detailSize
                    lineHeight: 1
                }
                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    glyph: deals.open ? Glyphs.up : Glyphs.down
                    size: 11
                    color: Theme.chosen
                }
            }
        }
    }
    // The row scrolls from edge to edge of the page.
    BoundedScrollRect {
        x: deals.margin - Theme.large
        width: parent.width - 2 * x
        height: strip.height
        visible: !deals.open && !deals.isFolded
        horizontal: true
        vertical: false
        content: Item {
            id: lane
            // How far the row has been swiped.
            property real way: 0
            onXChanged: way = Math.max(way, -x)
            width: strip.width + 2 * strip.x
            height: strip.height

            Row {
                id: strip
                readonly property real tallest: Math.max(...Array.from(children, child => child.implicitHeight))
                // Of the next item only the picture is in sight.
                readonly property real part: deals.partOf(deals.room - (deals.items.length > deals.across ? 76 : 0),
                    spacing)
                // How many items are made: the others follow when the player comes near them.
                readonly property int made: deals.across + 2 + Math.floor(lane.way / (part + spacing))
                x: Theme.large
                spacing: Theme.medium
                Repeater {
                    model: deals.open ? [] : deals.items
                    Loader {
                        width: strip.part
                        height: strip.tallest
                        active: index < strip.made
                        sourceComponent: Deal { item: modelData }
                    }
                }
            }
        }
    }
    Grid {
        id: unfolded
        x: deals.margin
        visible: deals.open
        columns: deals.across
        spacing: Theme.small
        Repeater {
            model: deals.open ? deals.items : []
            Deal { width: deals.partOf(deals.room, unfolded.spacing); item: modelData }
        }
    }
}
