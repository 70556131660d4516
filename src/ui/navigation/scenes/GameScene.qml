import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Scenes

GameCanvas {
    anchors.fill: parent
    mainContent: screens
    overlayContent: overlay
    loadingScreen: loading

    SpaceBackground { anchors.fill: parent }
    Item {
        id: screens
        anchors.fill: parent
        visible: false

        GameFrame {
            anchors.fill: parent
            BackButtonHandler { id: back }
        }
    }
    GameSceneController { backButtonHandler: back }
    LoadingScreen { id: loading; anchors.fill: parent }
    FadeToSpace {}
    Overlay { id: overlay; content: screens }
}
