import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.Navigation

GenericInputTextModal {
    id: modal

    frame: look
    descriptionText: description
    inputField: input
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
        Label { id: description; width: parent.width; visible: false; Accessible.ignored: true }
        InputField {
            id: input
            width: parent.width
            multiline: true
            lines: 6
            name: description.text
            placeholder.textKey: modal.needsText ? "Reason.WriteFirst" : "Generic.Optional"
        }
    }
}
