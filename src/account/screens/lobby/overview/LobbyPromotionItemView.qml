import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lobby

LobbyPromotionItem {
    id: page

    typeLabel: type
    titleLabel: title
    startDateLabel: start
    textLabel: details
    linkLabel: more
    image: picture

    PressableCard {
        anchors { fill: parent; leftMargin: Theme.large; rightMargin: Theme.large }
        interactable: more.visible
        Accessible.name: title.text
        onClicked: page.OpenDetails()

        Item {
            id: frame
            anchors { left: parent.left; top: parent.top; bottom: parent.bottom; margins: Theme.medium }
            width: Math.min(height, parent.width * 0.3)
            clip: true

            // Until the picture is there, and when it does not come.
            Planet {
                anchors.centerIn: parent
                visible: picture.status !== RemoteImageBase.Shown
                look: title.text
                size: Math.min(parent.width, parent.height)
            }
            RemoteImageBase {
                id: picture
                anchors.fill: parent
                fills: true
            }
        }
        Column {
            id: head
            anchors { left: frame.right; right: parent.right; top: parent.top; margins: Theme.medium }
            spacing: Theme.tiny

            Label {
                id: type
                width: parent.width
                color: Theme.warning
                font { pixelSize: Theme.labelSize; weight: Font.DemiBold; capitalization: Font.AllUppercase; letterSpacing: 0.8 }
                maximumLineCount: 1
                elide: Text.ElideRight
            }
            Label {
                id: title
                width: parent.width
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1.1
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Label {
                id: start
                width: parent.width
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
                maximumLineCount: 1
                elide: Text.ElideRight
            }
        }
        Label {
            id: details
            anchors {
                left: head.left; right: head.right; top: head.bottom; topMargin: Theme.small
                bottom: more.visible ? more.top : parent.bottom; bottomMargin: Theme.small
            }
            font.pixelSize: Theme.detailSize
            elide: Text.ElideRight
            clip: true
        }
        Label {
            id: more
            anchors { left: head.left; right: head.right; bottom: parent.bottom; bottomMargin: Theme.medium }
            color: Theme.chosen
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            lineHeight: 1
            maximumLineCount: 1
            elide: Text.ElideRight
        }
    }
}
