import QtQuick
import Zorna.Kit
import Zorna.Navigation

SelectionModal {
    id: modal

    frame: look
    confirmButton: confirm

    ModalFrame {
        id: look
        gap: Theme.large
        buttons: TextButton { id: confirm; textKey: "Generic.Ok"; role: TextButton.Role.Main }

        Item {
            width: parent.width
            height: Math.min(list.contentHeight, look.room)

            ListView {
                id: list
                anchors.fill: parent
                spacing: Theme.small
                clip: interactive
                interactive: contentHeight > height
                boundsBehavior: Flickable.StopAtBounds
                model: modal.options
                // The list starts at the chosen option, so that it is in sight.
                currentIndex: modal.selected.indexOf(true)
                highlightMoveDuration: 0
                delegate: SelectionOptionView {
                    width: ListView.view.width
                    picker: modal
                    option: index
                    text: modelData
                    isSelected: modal.selected[index]
                }
            }
            MoreBelow { scroll: list }
        }
    }
}
