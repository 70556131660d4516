import QtQuick
import Zorna.Alliance
import Zorna.Choices
import Zorna.Inputs
import Zorna.Kit

CommunicationBase {
    id: view

    property real edge: Theme.large

    recipients: to
    text: text
    sendButton: send

    Dropdown {
        id: to
        x: view.edge
        width: parent.width - 2 * x
        field { multiSelect: true; nameKey: "Alliance.Members" }
    }
    PlainInput {
        id: text
        anchors {
            left: to.left
            right: to.right
            top: to.bottom
            topMargin: Theme.medium
            bottom: answers.top
            bottomMargin: Theme.medium
        }
        labelKey: "Input.Message"
        field { multiline: true; lines: 3; height: text.height }
    }
    Row {
        id: answers
        anchors { left: to.left; right: to.right; bottom: parent.bottom; bottomMargin: Theme.large }
        spacing: Theme.medium
        TextButton {
            width: (parent.width - parent.spacing) / 3
            role: TextButton.Role.Neutral
            textKey: "Generic.Cancel"
            interactable: !send.busy
            onClicked: view.OnCancelClicked()
        }
        WaitableButton {
            id: send
            width: (parent.width - parent.spacing) * 2 / 3
            textKey: "General.Send"
            onClicked: view.OnSendClicked()
        }
    }
}
