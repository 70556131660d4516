import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Navigation
import Zorna.Social

ConversationPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.4)
    // Why the player cannot write.
    readonly property string obstacle: isBarred ? "Chat.Barred" : ""

    list: messages
    input: input
    links: opener

    LinkOpener { id: opener; fromPlayer: true }
    Shade { factor: 1.4 }
    Shortcut { sequence: "Ctrl+Return"; enabled: input.focused; onActivated: view.Send() }

    VerticalFlyOut {
        id: contact
        width: parent.width
        shown: view.isStranger

        Item {
            width: parent.width
            height: Math.max(Theme.touch, offers.height + 2 * Theme.tiny) + Theme.tiny

            Flow {
                id: offers
                anchors {
                    left: parent.left
                    leftMargin: view.edge
                    right: close.left
                    top: parent.top
                    topMargin: Theme.tiny
                }
                spacing: Theme.small
                Pill {
                    glyph: Glyphs.personAdd
                    lit: true
                    textKey: "Chat.AddAsBuddy"
                    interactable: !view.isAnswering
                    onClicked: view.AskToBeBuddies()
                    ActionHighlighter { actions: ["send_buddy_request"] }
                }
                Pill {
                    glyph: Glyphs.hidden
                    textKey: "GalaxyOverview.Ignore"
                    interactable: !view.isAnswering
                    onClicked: view.Ignore()
                }
            }
            IconButton {
                id: close
                anchors { right: parent.right; rightMargin: view.edge - Theme.medium; top: parent.top }
                glyph: Glyphs.close
                background: "transparent"
                nameKey: "Generic.Close"
                onClicked: view.HideStranger()
            }
            Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 1; color: Theme.hairline }
        }
    }
    TextMetrics { id: blank; text: "\u00A0"; font { family: Theme.fontFamily; pixelSize: Theme.textSize } }
    LoadedList {
        id: messages
        anchors { left: parent.left; right: parent.right; top: contact.bottom; bottom: bar.top }
        clip: true
        // This screen has another button, which leads to the newest message.
        leadsToTop: false
        model: view.rows
        // Rows that come above what the player reads must not move it, however high they are.
        rows.reuseItems: false
        delegate: ChatBubble {
            width: view.width
            edge: view.edge
            blankWidth: blank.advanceWidth
            panel: view
            selecting: view.selecting
            position: index
        }
        emptySign: Glyphs.chat
        emptyTitleKey: "LOCA_CHAT_NO_MESSAGE"
        emptyTextKey: view.obstacle || "Chat.Begin"
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: bar.top }
        height: 40
        visible: !view.showsEnd
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0) }
            GradientStop { position: 1; color: Theme.space }
        }
    }
    Pressable {
        anchors { right: parent.right; rightMargin: view.edge; bottom: bar.top; bottomMargin: Theme.medium }
        width: Theme.touch
        height: Theme.touch
        enabled: !view.showsEnd
        opacity: view.showsEnd ? 0 : 1
        visible: opacity > 0
        nameKey: "Chat.ToNewest"
        Accessible.name: name
        onClicked: view.GoToEnd()
        Behavior on opacity { NumberAnimation { duration: Theme.quick } }

        PressableFace { radius: width / 2; atRest: Theme.raised; touched: Theme.hairline; edge: Theme.hairline }
        Icon { anchors.centerIn: parent; glyph: Glyphs.down; color: Theme.heading }
        UnreadBadge {
            anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.top }
            count: view.unseen
        }
    }

    Item {
        id: bar
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: Math.max(choices.height, input.height) + 2 * Theme.small

        InputField {
            id: input
            anchors {
                left: parent.left
                leftMargin: view.edge
                right: send.left
                rightMargin: Theme.small
                verticalCenter: parent.verticalCenter
            }
            visible: !view.selecting
            // A player who opens a chat reads first: while a screen opens, its only input would call the keyboard.
            enabled: view.ready
            multiline: true
            lines: view.lines
            sendButton: send
            nameKey: "Chat.Message"
            placeholder.textKey: view.obstacle || "Chat.Message"
        }
        Pressable {
            id: send
            anchors { right: parent.right; rightMargin: view.edge; bottom: input.bottom }
            width: 52
            height: 48
            visible: !view.selecting
            interactable: view.canSend
            busy: view.sending
            reasonKey: view.obstacle || "Reason.WriteFirst"
            nameKey: "General.Send"
            Accessible.name: name
            onClicked: view.Send()

            Rectangle {
                anchors.fill: parent
                radius: Theme.controlRadius
                color: send.interactable ? Theme.good : Theme.offFace
                border { width: send.activeFocus ? 2 : 0; color: Theme.heading }
                scale: send.pressed ? 0.94 : 1
                Behavior on scale { NumberAnimation { duration: Theme.quick } }
            }
            Icon {
                anchors.centerIn: parent
                visible: !view.sending
                glyph: Glyphs.send
                color: send.interactable ? Theme.onBright : Theme.off
            }
            BusyDots { anchors.centerIn: parent; visible: view.sending; width: 24; height: 24; color: Theme.label }
        }
        Row {
            id: choices
            x: view.edge
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - 2 * x
            visible: view.selecting
            spacing: Theme.small
            TextButton {
                width: (parent.width - Theme.small) / 2
                textKey: "Generic.Cancel"
                onClicked: view.EndSelection()
            }
            TextButton {
                width: (parent.width - Theme.small) / 2
                role: TextButton.Role.Destructive
                interactable: view.canReport
                reasonKey: "Reason.ChooseMessages"
                textKey: "Chat.Report"
                onClicked: view.Report()
            }
        }
    }
}
