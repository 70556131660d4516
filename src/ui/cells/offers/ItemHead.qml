import QtQuick
import Zorna.Kit
import Zorna.Offers

// What stands at the top of an item's sheet: its picture, name and price, how many are held and how long it works.
Item {
    id: head

    property itemFace item
    // Set where the description below needs the room. A price in Dide Zizara then stands on the button alone.
    property bool isSmall: false

    implicitHeight: Math.max(picture.height, texts.height)

    component Fact: Row {
        property alias glyph: sign.glyph
        default property alias content: holder.data
        spacing: 6
        Icon { id: sign; anchors.verticalCenter: parent.verticalCenter; size: Theme.detailSize; color: Theme.chosen }
        Item { id: holder; width: childrenRect.width; height: childrenRect.height }
    }

    ItemPicture {
        id: picture
        width: head.isSmall ? 72 : Math.min(112, head.width * 0.33)
        height: width
        radius: Theme.cardRadius
        image: head.item.image
        tone: head.item.tone
    }
    Column {
        id: texts
        anchors {
            left: picture.right
            leftMargin: Theme.large
            right: parent.right
            verticalCenter: parent.verticalCenter
        }
        spacing: Theme.small

        Title {
            width: parent.width
            text: head.item.name
            textFormat: Text.PlainText
            font.pixelSize: head.isSmall ? Theme.headingSize : Theme.titleSize
            lineHeight: 1.1
        }
        Price {
            width: parent.width
            visible: head.item.price.amount && !(head.isSmall && head.item.price.sprite === "dark-matter")
            price: head.item.price
        }
        Flow {
            width: parent.width
            visible: head.item.held || head.item.active
            spacing: Theme.large
            Accessible.role: Accessible.StaticText
            Accessible.name: [head.item.marks, left.visible ? ends.text + " " + left.text : ""].filter(Boolean)
                .join(", ")
            Label { id: ends; visible: false; textKey: "Events.EndsIn" }
            Fact {
                visible: head.item.held
                glyph: Glyphs.inventory
                Figure {
                    text: head.item.held
                    color: Theme.heading
                    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                }
            }
            Fact {
                visible: head.item.active
                glyph: Glyphs.hourglass
                Countdown { id: left; visible: !head.item.stays; end: head.item.end; color: Theme.heading }
                Figure {
                    visible: head.item.stays
                    text: "∞"
                    color: Theme.heading
                    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                }
            }
        }
    }
}
