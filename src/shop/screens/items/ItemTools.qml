import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.Offers

// The search for an item, and what the player has to spend; a tap on that leads to where there is more.
Item {
    id: tools

    property alias search: search
    // The search does not call the keyboard when the screen opens, as most players come to look around.
    readonly property bool aside: true
    signal storeAsked

    implicitHeight: Math.max(search.implicitHeight, have.implicitHeight)

    SearchInputField {
        id: search
        anchors { left: parent.left; right: have.left; rightMargin: Theme.small }
        height: parent.height
    }
    OwnedAmount { id: money }
    Pressable {
        id: have
        anchors.right: parent.right
        width: row.width + 2 * Theme.medium
        height: parent.height
        implicitHeight: row.height + Theme.large
        nameKey: "DMShop.Button.BuyDm"
        Accessible.name: name + ", " + owns.text + " " + money.owned.words
        onClicked: tools.storeAsked()

        Label { id: owns; visible: false; textKey: "Generic.YouHave" }
        PressableFace { atRest: Theme.surface; touched: Theme.raised; edge: Theme.hairline }
        Row {
            id: row
            anchors.centerIn: parent
            spacing: Theme.small
            Price { price: money.owned; size: Theme.textSize }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: Glyphs.add
                size: Theme.detailSize
                color: Theme.premium
            }
        }
    }
}
