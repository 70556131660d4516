import QtQuick
import Zorna.Kit
import Zorna.SignIn

// One main way in, the account below it, the outside services as a row of signs.
SignInOptionsBase {
    implicitHeight: column.height
    playNowButton: play
    wendmarkButton: account
    signUpButton: register
    facebookSignInButton: facebook
    googleSignInButton: google
    appleSignInButton: apple

    Column {
        id: column
        width: parent.width
        spacing: Theme.medium

        TextButton {
            id: play
            width: parent.width
            role: TextButton.Role.Main
            textKey: "SignInOptions.PlayNow"
        }
        TextButton { id: account; width: parent.width; textKey: "SignInOptions.SignIn" }
        TextButton { id: register; width: parent.width; role: TextButton.Role.Neutral; textKey: "SignInOptions.SignUp" }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.small

            TextButton { id: facebook; text: "Facebook"; role: TextButton.Role.Quiet }
            TextButton { id: google; text: "Google"; role: TextButton.Role.Quiet }
            TextButton { id: apple; text: "Apple"; role: TextButton.Role.Quiet }
        }
    }
}
