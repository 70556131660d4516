import QtQuick
import Zorna.Kit
import Zorna.Navigation

// A scene with two screens of the lobby's kind.
Item {
    anchors.fill: parent

    Item {
        id: screens
        anchors.fill: parent

        MainScenePanelControl {
            anchors.fill: parent
            defaultParentPanel: frame
            fullScreenContentHolder: holder

            BackButtonHandler { }
            HeaderPanel {
                id: frame
                anchors.fill: parent
                Item { id: holder; anchors.fill: parent }
            }
        }
    }
    Overlay { content: screens }
}
