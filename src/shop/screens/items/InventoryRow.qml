import QtQuick
import Zorna.Kit
import Zorna.Offers

// An item that the player holds or that works on the planet.
Pressable {
    id: row

    property itemFace item

    implicitHeight: Math.max(68, texts.height + Theme.large)
    height: implicitHeight
    nameKey: "Events.EndsIn"
    Accessible.name: [row.item.name, row.item.marks, left.visible ? row.name + " " + left.text : "",
        row.item.price.spoken].filter(Boolean).join(", ")

    PressableFace {}
    ItemPicture {
        id: picture
        anchors.verticalCenter: parent.verticalCenter
        width: 52
        height: 52
        radius: Theme.medium
        image: row.item.image
        tone: row.item.tone
    }
    Column {
        id: texts
        anchors {
            left: picture.right
            leftMargin: Theme.medium
            right: facts.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        spacing: 7
        Label {
            width: parent.width
            text: row.item.name
            textFormat: Text.PlainText
            color: Theme.heading
            font.weight: Font.DemiBold
            lineHeight: 1.1
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        Price {
            visible: row.item.price.amount
            price: row.item.price
            color: Theme.label
            signColor: Theme.off
            size: Theme.detailSize
        }
    }
    Column {
        id: facts
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: Theme.tiny

        Figure {
            anchors.right: parent.right
            visible: row.item.held
            text: row.item.held
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
        }
        Row {
            anchors.right: parent.right
            visible: row.item.active || row.item.expires
            spacing: Theme.small
            readonly property color ink: row.item.expires ? Theme.warning : Theme.good

            component Sign: Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: Glyphs.hourglass
                size: Theme.detailSize
            }
            // Where the item itself expires, its effect has only this sign.
            Sign { visible: row.item.active && row.item.expires; color: Theme.good }
            Sign { color: parent.ink }
            Countdown {
                id: left
                visible: row.item.expires || !row.item.stays
                end: row.item.expires ? row.item.expiry : row.item.end
                finishedKey: "General.Expired"
                color: parent.ink
            }
            Figure {
                visible: row.item.stays && !row.item.expires
                text: "∞"
                color: parent.ink
                font.weight: Font.DemiBold
            }
        }
    }
    Rectangle {
        anchors { left: picture.right; leftMargin: Theme.medium; right: parent.right; bottom: parent.bottom }
        height: 1
        color: Theme.hairline
    }
}
