import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation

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
        Item {
            width: parent.width
            height: have.height
            visible: modal.owned

            Label { id: have; textKey: "Generic.YouHave"; color: Theme.label; lineHeight: 1 }
            Sprite {
                anchors { right: amount.left; rightMargin: 6; verticalCenter: have.verticalCenter }
                name: modal.currency
                size: 16
            }
            Figure {
                id: amount
                anchors.right: parent.right
                text: modal.owned
                color: Theme.heading
                font.weight: Font.DemiBold
            }
        }
    }
}
