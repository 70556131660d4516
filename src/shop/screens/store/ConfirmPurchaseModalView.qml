import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.Offers
import Zorna.Store

ConfirmPurchaseModal {
    id: modal

    frame: look
    contentText: legal
    acceptButton: yes
    declineButton: no

    ModalFrame {
        id: look
        showCloseButton: false
        buttons: [
            TextButton { id: no; role: TextButton.Role.Neutral; textKey: "DMStore.NotNow" },
            TextButton { id: yes; role: TextButton.Role.Main; textKey: "DMStore.BuyFor"; parameters: [modal.price] }
        ]
        Item {
            width: parent.width
            height: 104
            // The picture gives way first: the player must be able to read what he buys.
            visible: look.room >= words.height + Theme.large + height
            Gem { anchors.centerIn: parent; name: modal.image; size: 88 }
        }
        Column {
            id: words
            width: parent.width
            spacing: Theme.small
            Title {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: modal.name
                font { pixelSize: Theme.dialogTitleSize }
                lineHeight: 1.15
            }
            Label { id: legal; width: parent.width; horizontalAlignment: Text.AlignHCenter }
        }
    }
}
