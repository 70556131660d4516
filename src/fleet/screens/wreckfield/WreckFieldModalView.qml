import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.WreckField

WreckFieldModal {
    id: modal

    frame: look
    contentText: summary
    yesButton: yes
    noButton: no

    ModalFrame {
        id: look
        titleKey: "HomeWorld.WreckField"
        gap: Theme.tiny
        buttons: [
            TextButton { id: no; role: TextButton.Role.Destructive; textKey: "WreckField.Destroy" },
            TextButton { id: yes; role: TextButton.Role.Main }
        ]

        Countdown {
            width: parent.width
            end: modal.burnUp
            activeKey: "LOCA_WRECKFIELD_BURNS_UP_IN"
            finishedKey: "WreckField.BurnsUpNow"
            color: Theme.label
            font { pixelSize: Theme.textSize; weight: Font.Normal }
        }
        Column {
            width: parent.width
            visible: modal.hasDock
            Repeater {
                model: modal.ships
                WreckLine {
                    width: parent.width
                    unit: modelData.unit
                    detail: modelData.detail
                    last: index === modal.ships.length - 1
                }
            }
        }
        Label { id: summary; width: parent.width; visible: modal.hasDock }
        Label { width: parent.width; visible: !modal.hasDock; textKey: "Modal.Wreckages.NoSpaceDock" }
    }
}
