import Zorna.Kit
import Zorna.Navigation
import Zorna.Notices

NoInternetModal {
    frame: look
    text: message
    continueButton: goOn
    checkButton: check

    ModalFrame {
        id: look
        titleKey: "NetworkError.Title"
        showCloseButton: false
        buttons: [
            TextButton { id: goOn; textKey: "Generic.Continue" },
            WaitableButton { id: check; textKey: "Generic.Retry" }
        ]
        Label { id: message; width: parent.width }
    }
}
