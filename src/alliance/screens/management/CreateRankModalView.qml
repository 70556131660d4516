import QtQuick
import Zorna.Alliance
import Zorna.Inputs
import Zorna.Kit
import Zorna.Navigation

CreateRankModal {
    id: modal

    frame: look
    input: input
    saveButton: save

    ModalFrame {
        id: look
        gap: Theme.large
        buttons: TextButton {
            id: save
            role: TextButton.Role.Main
            textKey: "General.Save"
            reasonKey: "Alliance.Management.Rank.Length"
            onClicked: modal.OnSaveClicked()
        }

        PlainInput {
            id: input
            width: parent.width
            labelKey: "Alliance.Management.Rank.Name"
            minTextLength: 3
            maxTextLength: 20
        }
        RightsGrid {
            width: parent.width
            rights: modal.rights
            fixed: save.busy
            onToggled: option => modal.ToggleRight(option)
        }
    }
}
