import Zorna.Kit
import Zorna.Navigation
import Zorna.Notices

RateLimitedModal {
    frame: look
    text: message

    ModalFrame {
        id: look
        titleKey: "RateLimitedAppError.Title"
        showCloseButton: false
        closeButton: button
        buttons: TextButton { id: button; textKey: "Generic.Ok"; role: TextButton.Role.Main }

        Label { id: message; width: parent.width }
    }
}
