import QtQuick
import Zorna.Kit
import Zorna.Offers

// An item in a grid of them; a tap opens its sheet.
Pressable {
    id: tile

    property itemFace item
    // In low windows name and price stand beside the picture.
    property bool flat: false

    implicitWidth: 112
    implicitHeight: Math.max(picture.height, texts.y + texts.height)
    Accessible.name: [item.name, item.price.spoken, item.marks].filter(Boolean).join(", ")

    Rectangle {
        anchors { fill: parent; margins: -4 }
        visible: tile.activeFocus
        radius: picture.radius + 4
        color: "transparent"
        border { width: 2; color: Theme.chosen }
    }
    ItemPicture {
        id: picture
        width: parent.width * (tile.flat ? 0.32 : 1)
        height: Math.round(width * (tile.flat ? 1 : 0.8))
        image: tile.item.image
        tone: tile.item.tone
        scale: tile.pressed ? 0.97 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Grid {
            anchors { right: parent.right; top: parent.top; margins: tile.flat ? Theme.tiny : 6 }
            // A picture beside the words is too narrow for both marks in a row.
            columns: tile.flat ? 1 : 2
            horizontalItemAlignment: Grid.AlignRight
            spacing: Theme.tiny
            Mark { visible: tile.item.active; glyph: Glyphs.hourglass; ink: Theme.good }
            Mark { visible: tile.item.held; glyph: Glyphs.inventory; text: tile.item.held }
        }
    }
    Column {
        id: texts
        x: tile.flat ? picture.width + Theme.small : 0
        y: tile.flat ? 0 : picture.height + Theme.small
        width: parent.width - x
        spacing: Theme.tiny

        Label {
            width: parent.width
            text: tile.item.name
            textFormat: Text.PlainText
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
            maximumLineCount: 3
            elide: Text.ElideRight
            Accessible.ignored: true
        }
        Price {
            width: parent.width
            visible: tile.item.price.amount
            price: tile.item.price
            size: Theme.detailSize
        }
    }
}
