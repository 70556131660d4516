import QtQuick
import Zorna.Images
import Zorna.Kit

// Covers the game until its data are there.
Item {
    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        spacing: Theme.huge

        BusyDots { anchors.horizontalCenter: parent.horizontalCenter }
        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.label
            textKey: "LoadingScreen.Loading"
        }
    }
}
