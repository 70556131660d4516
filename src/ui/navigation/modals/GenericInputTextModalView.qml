import QtQuick
import Zorna.Kit
import Zorna.Navigation

GenericInputTextModal {
    id: modal

    frame: look
    descriptionText: description
    inputField: scroll.editor
    yesButton: yes
    noButton: no

    ModalFrame {
        id: look
        showCloseButton: false
        buttons: [
            TextButton { id: no; textKey: "Generic.Cancel" },
            TextButton {
                id: yes
                textKey: "Generic.Ok"
                role: TextButton.Role.Main
            }
        ]
        Label { id: description; width: parent.width; visible: false }
        Rectangle {
            width: parent.width
            height: 6 * Theme.textSize + 2 * Theme.large
            radius: Theme.controlRadius
            color: Theme.surface
            border.width: scroll.editor.activeFocus ? 2 : 1
            border.color: scroll.editor.activeFocus ? Theme.chosen : Theme.hairline

            Label {
                anchors { fill: parent; margins: Theme.medium }
                visible: scroll.editor.length === 0 && !scroll.editor.inputMethodComposing
                textKey: modal.needsText ? "Reason.WriteFirst" : "Generic.Optional"
                color: Theme.label
            }
            TextAreaEditor {
                id: scroll
                anchors { fill: parent; margins: Theme.medium }
                editor.focus: true
                Accessible.name: description.text
            }
        }
    }
}
