import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit
import Zorna.Marks

RadialPopUpButtonBase {
    id: button

    property alias panel: link.panel
    readonly property bool isLit: highlighted || hovered || activeFocus

    width: 66
    height: 74
    screen: ScreenLink { id: link }
    Accessible.name: [caption.text, chats.words].filter(Boolean).join(", ")

    Rectangle {
        id: disc
        anchors.horizontalCenter: parent.horizontalCenter
        width: 54
        height: 54
        radius: height / 2
        border { width: button.isLit ? 2 : 1; color: button.isLit ? Theme.chosen : Theme.hairline }
        gradient: Gradient {
            GradientStop { position: 0; color: button.isLit ? Theme.chosenFace : Theme.raised }
            GradientStop { position: 1; color: button.isLit ? Theme.plainFace : Theme.surface }
        }
        scale: button.isLit ? 1.1 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick; easing.type: Easing.OutBack } }

        Sprite {
            anchors.centerIn: parent
            name: link.sprite
            size: 26
            color: button.isLit ? Theme.heading : Theme.text
        }
        UnreadMessages {
            id: chats
            anchors { right: parent.right; top: parent.top; rightMargin: -6; topMargin: -4 }
            visible: link.panel === "Game_Chat_Overview"
        }
    }
    ActionHighlighter { parent: disc; screens: [button.panel] }
    MenuFaceBase {
        id: labels
        anchors {
            left: parent.left
            right: parent.right
            margins: -Theme.small
            top: disc.bottom
            topMargin: Theme.tiny
        }

        UnifiedText {
            id: caption
            width: parent.width
            visible: labels.hasLabel
            textKey: link.textKey
            horizontalAlignment: Text.AlignHCenter
            color: button.isLit ? Theme.heading : Theme.text
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
            minimumPixelSize: 8
            maximumLineCount: 1
            wrapMode: Text.NoWrap
            lineHeight: 1
        }
    }
}
