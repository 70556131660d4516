import QtQuick
import Zorna.Kit
import Zorna.Scenes

MainCanvas {
    anchors.fill: parent
    mainContent: screens

    Rectangle { anchors.fill: parent; color: Theme.space }

    Item {
        id: screens
        anchors.fill: parent
        visible: false

        Column {
            anchors.centerIn: parent
            width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
            spacing: Theme.medium

            Title {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                textKey: "Lobby.Welcome"
            }
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                textKey: "Lobby.ContentIsUpToDate"
            }
        }
    }
    FadeToSpace {}
}
