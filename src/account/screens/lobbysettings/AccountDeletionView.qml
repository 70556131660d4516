import QtQuick
import Zorna.Forms
import Zorna.Inputs
import Zorna.Kit
import Zorna.LobbySettings

AccountDeletion {
    id: view

    email: email
    deleteButton: request

    SettingsPage {
        Label {
            width: parent.width
            textKey: "AccountDeletion.Explanation"
            topPadding: Theme.large
            bottomPadding: Theme.huge
        }
        PlainInput {
            id: email
            width: parent.width
            labelKey: "SignInComponents.Email.Label"
            field.content: InputFieldBase.Email
        }
        Item { width: 1; height: Theme.large }
        TextButton {
            id: request
            width: parent.width
            role: TextButton.Role.Destructive
            textKey: "LOCA_ACCOUNT_DELETE"
            reasonKey: "Reason.Asked"
            onClicked: view.OnDeleteClicked()
        }
    }
}
