import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.Prices

GenericYesNoModal {
    id: modal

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
            }
        ]
        Label { id: content; width: parent.width }
        YouHave { anchors.right: parent.right; price: modal.owned }
    }
}
