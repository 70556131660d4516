import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Offers

// What can be done and what it costs; below it what the player has, or why it cannot be done. A sheet that says these
// itself turns `tells` off.
PriceButtonBase {
    id: offer

    // The role of the button. What is free or comes from the inventory is the main action; what costs something is
    // violet unless the screen says otherwise.
    property int role: price.amount ? TextButton.Role.Premium : TextButton.Role.Main
    property alias textKey: buy.textKey
    property alias text: buy.text
    // Whether the price stands below the caption. One that names it needs no second one.
    property bool namesPrice: true
    property bool tells: true
    // What it is for, as screen readers tell it where the caption does not.
    property string subject
    // Something else has to come first.
    property bool waits: false
    // The button alone, without the lines below it.
    readonly property alias face: buy
    readonly property real need: Math.max(56, face.caption.contentHeight + (showsPrice ? cost.height : 0)
        + 2 * Theme.medium)
    readonly property bool showsPrice: price.amount && namesPrice

    implicitWidth: buy.implicitWidth
    implicitHeight: need + (tells ? below.height : 0)
    button: buy
    refusalText: refusal

    WaitableButtonBase {
        id: buy

        property alias textKey: face.textKey
        property alias text: face.text

        width: parent.width
        // The button is as high as its neighbours, where the screen says so.
        height: offer.tells ? offer.need : Math.max(offer.need, offer.height)
        implicitWidth: face.implicitWidth
        label: face.caption
        Accessible.name: [offer.isBought ? word.text : text, offer.showsPrice && !offer.isBought
            ? offer.price.spoken : "", offer.subject, offer.tells ? "" : refusal.text].filter(Boolean).join(", ")

        ButtonFace {
            id: face
            control: buy
            role: offer.isShort ? TextButton.Role.Premium : offer.role
            waiting: buy.busy || offer.waits
            caption.anchors.bottomMargin: offer.showsPrice ? cost.height : 0
            // The button grows with its words.
            caption.fontSizeMode: Text.HorizontalFit
            // A caption that is not shown keeps its room, so that nothing moves.
            caption.opacity: offer.isBought ? 0 : 1
        }
        Row {
            anchors.centerIn: parent
            visible: offer.isBought && !face.waiting
            spacing: Theme.small
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: Glyphs.check
                color: word.color
            }
            Label {
                id: word
                width: Math.min(implicitWidth, buy.width - x - 2 * Theme.small)
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                wrapMode: Text.NoWrap
                textKey: "Shop.Bought"
                color: face.off ? Theme.off : face.ink
                font: face.caption.font
                lineHeight: 1
            }
        }
        Price {
            id: cost
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.small }
            visible: offer.showsPrice && !face.waiting && !offer.isBought
            price: offer.price
            size: Theme.detailSize
            color: face.off ? Theme.off : face.ink
            signColor: color
        }
    }
    Item {
        id: below
        anchors { left: parent.left; right: parent.right; top: buy.bottom }
        // These lines keep their height, so that nothing moves when the offer changes.
        height: Math.max(refusal.text ? refusal.height : 0, have.height) + 2 * Theme.small
        visible: offer.tells

        Label {
            id: refusal
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter }
            visible: text
            horizontalAlignment: Text.AlignHCenter
            color: Theme.hostileText
            font.pixelSize: Theme.detailSize
        }
        YouHave {
            id: have
            anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter }
            visible: !refusal.text && offer.owned.amount
            price: offer.owned
        }
    }
}
