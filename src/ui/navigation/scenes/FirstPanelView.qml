import QtQuick
import Zorna.Kit
import Zorna.Navigation

// What the lobby opens with until its own screens are there.
BaseSubPanel {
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
