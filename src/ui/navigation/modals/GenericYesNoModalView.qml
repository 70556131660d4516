import Zorna.Kit
import Zorna.Navigation

GenericYesNoModal {
    id: modal

    property alias yesRole: yes.role
    property alias modalType: look.modalType

    frame: look
    contentText: content
    yesButton: yes
    noButton: no

    ModalFrame {
        id: look
        showCloseButton: false
        buttons: [
            TextButton { id: no; textKey: "Generic.No" },
            TextButton {
                id: yes
                textKey: "Generic.Yes"
                role: TextButton.Role.Main
                waiting: modal.busy && !interactable
            }
        ]
        Label { id: content; width: parent.width }
    }
}
