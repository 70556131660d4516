import QtQuick
import Zorna.Frame
import Zorna.Navigation
import Zorna.Scenes

GameCanvas {
    anchors.fill: parent
    mainContent: screens
    overlayContent: overlay
    loadingScreen: loading
    debugScreen: log

    Item {
        id: screens
        anchors.fill: parent
        visible: false

        GameFrame {
            anchors.fill: parent
            defaultBasePanel: "Game_HomePlanet_Overview_SendFleet"
            defaultDevelopmentPanel: "Game_HomePlanet_Overview_HomeWorld"

            BackButtonHandler { id: back }
        }
    }
    GameSceneController { backButtonHandler: back }
    LoadingScreen { id: loading }
    FadeToSpace {}
    Overlay { id: overlay; content: screens }
    DebugConsole { id: log }
    TouchConsoleToggle { console: log }
}
