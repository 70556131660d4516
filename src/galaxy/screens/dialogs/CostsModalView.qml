import QtQuick
import Zorna.Cells
import Zorna.Galaxy
import Zorna.Kit
import Zorna.Navigation

CostsModal {
    id: modal

    frame: look
    contentText: content
    yesButton: yes
    noButton: no

    ModalFrame {
        id: look
        showCloseButton: false
        buttons: [
            TextButton { id: no; textKey: modal.isCovered ? "Generic.No" : "Generic.Close" },
            TextButton {
                id: yes
                visible: modal.isCovered
                textKey: "Generic.Yes"
                role: TextButton.Role.Main
            }
        ]
        Label { id: content; width: parent.width }
        Costs { width: parent.width; title.textKey: "General.Costs"; costs: modal.costs }
    }
}
