import QtQuick
import Zorna.Kit
import Zorna.Navigation

SelectionModal {
    id: modal

    frame: look
    confirmButton: confirm

    ModalFrame {
        id: look
        buttons: TextButton { id: confirm; textKey: "Generic.Ok"; role: TextButton.Role.Main }

        ListView {
            width: parent.width
            height: Math.min(contentHeight, look.room)
            spacing: Theme.small
            clip: interactive
            interactive: contentHeight > height
            boundsBehavior: Flickable.StopAtBounds
            model: modal.options
            delegate: SelectionOptionView {
                width: ListView.view.width
                picker: modal
                option: index
                text: modelData
                isSelected: modal.selected[index]
            }
        }
    }
}
