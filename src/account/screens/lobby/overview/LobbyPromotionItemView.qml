import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lobby

LobbyPromotionItem {
    id: page

    // The height that is left for picture and title. In a low card the title comes first, then its second line, the
    // date and the kind of news.
    readonly property real room: height - 2 * Theme.medium - (more.visible ? more.height + Theme.tiny : 0)

    typeLabel: type
    titleLabel: title
    startDateLabel: start
    textLabel: details
    linkLabel: more
    image: picture

    PressableCard {
        anchors { fill: parent; leftMargin: Theme.large; rightMargin: Theme.large }
        interactable: more.visible
        reasonKey: ""
        Accessible.role: interactable ? Accessible.Button : Accessible.StaticText
        Accessible.name: Accessible.stripHtml([type.text, title.text, start.text, details.text].join(", "))
        onClicked: page.OpenDetails()

        Item {
            id: frame
            anchors { left: parent.left; top: parent.top; margins: Theme.medium }
            width: Math.min(66 * Theme.textScale, page.room, parent.width * 0.3)
            height: width
            layer {
                enabled: true
                effect: Masked { by: Rectangle { width: frame.width; height: frame.height; radius: Theme.small } }
            }

            // A planet stands here until the picture has come, or if it does not come.
            Planet {
                anchors.centerIn: parent
                visible: picture.status !== RemoteImageBase.Shown
                look: title.text
                size: parent.width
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
                visible: start.visible && title.height + start.height + implicitHeight + 2 * parent.spacing <= page.room
                color: Theme.warning
                font {
                    pixelSize: Theme.labelSize
                    weight: Font.DemiBold
                    capitalization: Font.AllUppercase
                    letterSpacing: 0.8
                }
                maximumLineCount: 1
                elide: Text.ElideRight
            }
            Label {
                id: title
                width: parent.width
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1.1
                maximumLineCount: page.room < 2.5 * font.pixelSize ? 1 : 2
                elide: Text.ElideRight
            }
            Label {
                id: start
                width: parent.width
                visible: title.height + implicitHeight + parent.spacing <= page.room
                color: Theme.label
                font.pixelSize: Theme.detailSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.labelSize
                wrapMode: Text.NoWrap
                lineHeight: 1.1
                elide: Text.ElideRight
            }
        }
        Label {
            id: details
            anchors {
                left: parent.left; right: parent.right; margins: Theme.medium
                top: parent.top; topMargin: Math.max(frame.height, head.height) + 2 * Theme.medium
                bottom: more.visible ? more.top : parent.bottom; bottomMargin: Theme.small
            }
            visible: height > 1.25 * font.pixelSize
            font.pixelSize: Theme.detailSize
            elide: Text.ElideRight
        }
        Label {
            id: more
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.medium }
            color: Theme.chosen
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            lineHeight: 1
            maximumLineCount: 1
            elide: Text.ElideRight
        }
    }
}
