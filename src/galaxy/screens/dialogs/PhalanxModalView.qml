import QtQuick
import Zorna.Cells
import Zorna.Galaxy
import Zorna.Kit
import Zorna.Lists
import Zorna.Navigation

PhalanxModal {
    id: modal

    frame: look
    reason: reason

    ModalFrame {
        id: look
        gap: Theme.large

        BusyDots {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: modal.loading
            width: Theme.vast
            height: width
            color: Theme.label
        }
        Label { id: reason; width: parent.width; visible: text; color: Theme.label }
        Repeater {
            model: modal.fleets
            PhalanxEntry { width: parent.width; fleet: modelData; first: index === 0 }
        }
    }
}
