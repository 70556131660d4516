import Zorna.Kit
import Zorna.Navigation

GenericBackModal {
    id: modal

    frame: look
    messageText: message
    closeOrReturnButton: button

    ModalFrame {
        id: look
        showCloseButton: false
        buttons: TextButton {
            id: button
            textKey: "Generic.Ok"
            role: TextButton.Role.Main
        }
        Label { id: message; width: parent.width }
    }
}
