import QtQuick
import Zorna.Kit

ItemDisplayButtonBase {
    id: button

    property alias textKey: name.textKey
    property alias amount: amount.text
    // Stands in the place of the sprite, for pictures from afar.
    property alias pictures: pictures.data

    implicitWidth: 92
    implicitHeight: content.implicitHeight + 2 * Theme.medium
    itemImageSprite: picture
    itemText: amount
    itemLabel: name
    Accessible.name: name.text + " " + amount.text

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: button.pressed || button.hovered ? Theme.raised : Theme.surface
        border { width: button.activeFocus ? 2 : 1; color: button.activeFocus ? Theme.chosen : Theme.hairline }
    }
    Column {
        id: content
        anchors { left: parent.left; right: parent.right; margins: Theme.small; verticalCenter: parent.verticalCenter }
        spacing: Theme.tiny
        opacity: button.interactable ? 1 : 0.45

        Item {
            id: pictures
            anchors.horizontalCenter: parent.horizontalCenter
            width: 40
            height: 40

            Image {
                id: picture
                anchors.fill: parent
                source: button.sprite ? "image://sprites/" + button.sprite : ""
                sourceSize { width: width; height: height }
            }
        }
        Label {
            id: amount
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.heading
            font.weight: Font.DemiBold
            lineHeight: 1
        }
        Label {
            id: name
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.1
        }
    }
}
