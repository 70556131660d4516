import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Notices

MaintenancePanel {
    closeButton: quit

    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        spacing: Theme.medium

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
    TextButton {
        id: quit
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.vast }
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        textKey: "Maintenance.Quit"
    }
}
