import QtQuick
import Zorna.Images
import Zorna.Kit

// What all five officers together would bring, with the way to hire them.
Item {
    id: hint

    property alias title: title.text
    property alias titleKey: title.textKey
    property alias parameters: title.parameters
    property bool complete: false
    // What a player who has all officers reads in place of the button.
    property string detail
    readonly property string spoken: title.text + ", " + (complete ? detail : condition.text)
    signal hired

    implicitHeight: Math.max(68, words.height + 2 * Theme.medium)

    Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; name: "officers_5"; size: 30 }
    Column {
        id: words
        anchors {
            left: sign.right
            leftMargin: Theme.large
            right: hint.complete ? parent.right : hire.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        spacing: 4
        Label { id: title; width: parent.width; color: Theme.heading; font.weight: Font.DemiBold; lineHeight: 1.1 }
        Label {
            id: condition
            width: parent.width
            visible: !hint.complete
            textKey: "Events.AllOfficers"
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
        }
        Label {
            width: parent.width
            visible: hint.complete && text
            text: hint.detail
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
        }
    }
    TextButton {
        id: hire
        anchors { right: parent.right; rightMargin: -Theme.medium; verticalCenter: parent.verticalCenter }
        visible: !hint.complete
        height: Theme.touch
        role: TextButton.Role.Quiet
        textKey: "Events.Hire"
        Accessible.name: text + ", " + title.text
        onClicked: hint.hired()
    }
}
