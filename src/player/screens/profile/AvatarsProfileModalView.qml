import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.Profile

AvatarsProfileModal {
    id: modal

    frame: look
    profile: profile

    ModalFrame {
        id: look
        buttons: [
            TextButton { visible: modal.canAdd; textKey: "Galaxy.AddBuddy"; onClicked: modal.AddBuddy() },
            TextButton {
                visible: modal.canWrite
                role: TextButton.Role.Main
                textKey: "Galaxy.WriteMessage"
                onClicked: modal.Write()
            }
        ]

        ProfileOverview { id: profile; width: parent.width }
    }
}
