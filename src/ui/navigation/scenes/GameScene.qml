import QtQuick
import Zorna.Frame
import Zorna.Navigation
import Zorna.Scenes

GameCanvas {
    id: canvas
    anchors.fill: parent
    mainContent: screens
    loadingScreen: loading
    leaveButton: loading.leaveButton
    debugScreen: facts
    console: log

    Item {
        id: screens
        anchors.fill: parent
        visible: false
        opacity: loading.visible ? 0 : fader.presence

        GameFrame {
            id: frame
            anchors.fill: parent
            defaultBasePanel: "Game_HomePlanet_Overview_SendFleet"
            defaultDevelopmentPanel: "Game_HomePlanet_Overview_HomeWorld"
            likelyNextPanel: "Game_HomePlanet_Overview_ResourceConstruction"
            resources: "ResourcePanelView"
            sideMenu: "NavigationDrawerView"

            BackButtonHandler { id: back }
        }
    }
    GameSceneController { backButtonHandler: back }
    LoadingScreen { id: loading; canLeave: true }
    FadeToSpace { id: fader; isReady: screens.visible }
    Overlay { id: overlay; content: screens; header: frame.header.face }
    DebugOverlay { id: facts }
    DebugConsole { id: log }
    TouchConsoleToggle { console: log }
}
