import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.Notices

OutdatedAppModal {
    frame: look
    updateButton: update
    installationIdButton: installationId
    communityButton: community

    ModalFrame {
        id: look
        titleKey: "OutdatedAppModal.Title"
        showCloseButton: false
        buttons: TextButton { id: update; textKey: "OutdatedAppModal.Update"; role: TextButton.Role.Main }

        Label { width: parent.width; textKey: "OutdatedAppModal.Message" }
        Column {
            width: parent.width
            TextButton {
                id: community
                width: parent.width
                textKey: "OutdatedAppModal.Community"
                role: TextButton.Role.Quiet
            }
            TextButton {
                id: installationId
                width: parent.width
                textKey: "OutdatedAppModal.CopyInstallationId"
                role: TextButton.Role.Quiet
            }
        }
    }
}
