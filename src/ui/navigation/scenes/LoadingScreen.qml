import QtQuick
import Zorna.Images
import Zorna.Kit

// Covers a scene until its data are there.
Item {
    anchors.fill: parent

    SpaceBackground { anchors.fill: parent }
    // No press reaches what is behind.
    MouseArea { anchors.fill: parent }
    Column {
        anchors.centerIn: parent
        spacing: Theme.large

        BusyDots { anchors.horizontalCenter: parent.horizontalCenter }
        Label {
            textKey: "Splash.Loading"
            color: Theme.label
        }
    }
}
