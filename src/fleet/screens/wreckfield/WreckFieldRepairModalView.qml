import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.WreckField

WreckFieldRepairModal {
    id: modal

    frame: look
    header: times
    contentText: ready
    yesButton: yes
    noButton: no

    ModalFrame {
        id: look
        titleKey: "WreckField.InDock"
        gap: Theme.tiny
        buttons: [
            TextButton { id: no; visible: false },
            TextButton { id: yes; role: TextButton.Role.Main }
        ]

        Column {
            width: parent.width
            spacing: Theme.tiny
            Label { id: ready; width: parent.width; color: Theme.label }
            Label { id: times; width: parent.width; color: Theme.label }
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
                    ready: modelData.ready
                    last: index === modal.ships.length - 1
                }
            }
        }
        Label { width: parent.width; visible: !modal.hasDock; textKey: "Modal.Wreckages.NoSpaceDock" }
    }
}
