import QtQuick
import Zorna.Construction
import Zorna.Inputs
import Zorna.Kit
import Zorna.Navigation

DestroyMissilesModal {
    id: modal

    component Missiles: MaxAmountInput {
        width: parent.width
        fillsInMax: false
        amount { canBeNegative: false; canBeZero: true; canBeEmpty: false }
    }

    frame: look
    contentText: question
    interceptors: interceptors
    interplanetary: interplanetary
    yesButton: yes
    noButton: no

    ModalFrame {
        id: look
        showCloseButton: false
        titleKey: "DestroyMissiles.Title"
        buttons: [
            TextButton { id: no; textKey: "Generic.Cancel" },
            TextButton {
                id: yes
                role: TextButton.Role.Destructive
                textKey: "DestroyMissiles.Yes"
                waiting: modal.busy && !interactable
            }
        ]
        Label { id: question; width: parent.width }
        Missiles { id: interceptors; textKey: "DestroyMissiles.Interceptors" }
        Missiles { id: interplanetary; textKey: "DestroyMissiles.Interplanetary" }
    }
}
