import QtQuick
import Zorna.Construction
import Zorna.Kit
import Zorna.Navigation

DemolishBuildingModal {
    id: modal

    frame: look
    contentText: question
    yesButton: yes
    noButton: no
    closeFormButton: close

    ModalFrame {
        id: look
        showCloseButton: false
        titleKey: "DemolishBuildingModal.Title"
        buttons: [
            TextButton { id: close; visible: !modal.isPossible; textKey: "Generic.Close" },
            TextButton { id: no; visible: modal.isPossible; textKey: "Generic.No" },
            TextButton {
                id: yes
                visible: modal.isPossible
                role: TextButton.Role.Destructive
                textKey: "DemolishBuildingModal.Yes"
            }
        ]
        Label { id: question; width: parent.width }
        Label { width: parent.width; visible: modal.reasonKey; textKey: modal.reasonKey; color: Theme.warning }
        Column {
            width: parent.width
            visible: modal.costs.length > 0
            Caption { width: parent.width; bottomPadding: Theme.tiny; textKey: "General.Costs" }
            Repeater { model: modal.costs; CostPanelView { cost: modelData } }
        }
    }
}
