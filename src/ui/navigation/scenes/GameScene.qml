import QtQuick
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
    GameSceneController { backButtonHandler: back }
    LoadingScreen { id: loading; anchors.fill: parent }
    FadeToSpace {}
    Overlay { id: overlay; content: screens }
}
