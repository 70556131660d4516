import QtQuick
import Zorna.Images
import Zorna.Scenes

GameCanvas {
    anchors.fill: parent
    mainContent: screens
    loadingScreen: cover

    Item {
        id: screens
        objectName: "screens"
        anchors.fill: parent
        visible: false

        Planet { look: "moon"; size: 40 }
        Planet { look: "terra-7"; x: 20; y: 30; size: 300 }
    }
    LoadingScreen { id: cover; objectName: "cover" }
    FadeToSpace { isReady: screens.visible }
    DebugConsole { id: log; objectName: "console" }
    TouchConsoleToggle { console: log }
}
