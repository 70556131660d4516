import QtQuick
import Zorna.Construction
import Zorna.Inputs
import Zorna.Kit
import Zorna.Navigation

DestroyMissilesModal {
    id: modal

    component Missiles: Column {
        property alias textKey: caption.textKey
        readonly property alias input: input

        width: parent.width
        spacing: Theme.tiny

        Label {
            id: caption
            width: parent.width
            color: Theme.label
            font.pixelSize: Theme.detailSize
            Accessible.ignored: true
        }
        MaxAmountInput {
            id: input
            width: parent.width
            fillsInMax: false
            amount { nameKey: caption.textKey; canBeNegative: false; canBeZero: true; canBeEmpty: false }
        }
    }

    frame: look
    contentText: question
    interceptors: interceptors.input
    interplanetary: interplanetary.input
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
            }
        ]
        Label { id: question; width: parent.width }
        Missiles { id: interceptors; textKey: "DestroyMissiles.Interceptors" }
        Missiles { id: interplanetary; textKey: "DestroyMissiles.Interplanetary" }
    }
}
