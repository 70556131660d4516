import QtQuick
import Zorna.Account
import Zorna.Inputs
import Zorna.Kit
import Zorna.SignIn

UpgradeAccountSuccessForm {
    submitButton: submit

    FormPage {
        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            glyph: Glyphs.success
            size: 2 * Theme.vast
            color: Theme.good
        }
        Title {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            bottomPadding: Theme.large
            textKey: "UpgradeAccountSuccess.Headline"
        }
        TextButton {
            id: submit
            width: parent.width
            role: TextButton.Role.Main
            textKey: "Generic.Continue"
            waiting: !interactable
        }
    }
}
