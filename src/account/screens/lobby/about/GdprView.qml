import QtQuick
import Zorna.Kit
import Zorna.Lobby

Gdpr {
    id: gdpr

    TextPage {
        anchors.fill: parent
        text.textKey: "Gdpr.Text"
        footer: TextButton {
            width: parent.width
            textKey: "LobbyMenu.Support"
            onClicked: gdpr.OnSupportButtonClicked()
        }
    }
}
