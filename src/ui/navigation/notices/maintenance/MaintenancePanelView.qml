import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Notices

MaintenancePanel {
    closeButton: quit
    secretButton: planet
    miniGame: game

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: (quit.y - height) / 2
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        spacing: Theme.medium
        visible: !game.visible

        Pressable {
            id: planet
            anchors.horizontalCenter: parent.horizontalCenter
            implicitWidth: picture.size
            implicitHeight: picture.size + Theme.large
            activeFocusOnTab: false
            Accessible.ignored: true
            Planet { id: picture; size: Math.min(176, quit.y * 0.4); look: "terra-7" }
        }
        Title {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            textKey: "Maintenance.Title"
        }
        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            textKey: "General.MaintenanceNotice"
        }
    }
    MiniGame { id: game; anchors.fill: parent; visible: false }
    TextButton {
        id: quit
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.vast }
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        textKey: "Maintenance.Quit"
    }
}
