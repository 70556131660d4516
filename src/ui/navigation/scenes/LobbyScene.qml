import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Scenes

MainCanvas {
    anchors.fill: parent
    mainContent: screens
    overlayContent: overlay
    controller: lobby
    sparkleEffect: sparks
    debugScreen: log

    SpaceBackground { anchors.fill: parent }
    Item {
        id: screens
        anchors.fill: parent
        visible: false

        MainScenePanelControl {
            anchors.fill: parent
            defaultParentPanel: frame
            fullScreenContentHolder: holder

            BackButtonHandler { id: back }
            ParentPanel {
                id: frame
                anchors.fill: parent
                Item { id: holder; anchors.fill: parent }
            }
        }
    }
    MainSceneController { id: lobby; backButtonHandler: back }
    CallToActionOverlay { id: sparks; visible: false }
    FadeToSpace {}
    Overlay { id: overlay; content: screens }
    DebugConsole { id: log }
    TouchConsoleToggle { console: log }
}
