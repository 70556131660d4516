import QtQuick
import Zorna.Kit
import Zorna.Lobby
import Zorna.Navigation
import Zorna.Scenes

MainCanvas {
    id: canvas
    anchors.fill: parent
    mainContent: screens
    controller: lobby
    sparkleEffect: sparks
    loadingScreen: cover

    Sparkles { id: sparks; anchors.fill: parent; visible: false }
    Item {
        id: screens
        anchors.fill: parent
        visible: false
        opacity: fader.presence

        MainScenePanelControl {
            anchors.fill: parent
            defaultParentPanel: frame
            fullScreenContentHolder: frame.screens

            BackButtonHandler { id: back }
            LobbyBaseView { id: frame; anchors.fill: parent }
        }
    }
    MainSceneController { id: lobby; backButtonHandler: back }
    // Covers the scene until its first screen knows what it shows.
    LoadingScreen { id: cover }
    FadeToSpace { id: fader; isReady: screens.visible && !cover.visible }
    Overlay { id: overlay; content: screens; header: frame.face }
    DebugConsole { id: log }
    TouchConsoleToggle { console: log }
}
