import QtQuick
import Zorna.Scenes

GameCanvas {
    anchors.fill: parent
    mainContent: screens
    loadingScreen: cover

    Item { id: screens; objectName: "screens"; anchors.fill: parent; visible: false }
    LoadingScreen { id: cover; objectName: "cover" }
    FadeToSpace {}
    DebugConsole { id: log; objectName: "console" }
    TouchConsoleToggle { console: log }
}
