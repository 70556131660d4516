import QtQuick
import Zorna.Kit

ViewBlockerBase {
    id: blocker

    message: message
    imageHolder: picture
    actionButton: action
    loadingCircle: dots

    Rectangle { anchors.fill: parent; color: Qt.alpha(Theme.space, 0.93) }
    // Keeps presses from what lies below.
    MouseArea { anchors.fill: parent; hoverEnabled: true; onWheel: wheel => wheel.accepted = true }
    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        spacing: Theme.large

        Image {
            id: picture
            anchors.horizontalCenter: parent.horizontalCenter
            width: 72
            height: 72
            source: blocker.sprite ? "image://sprites/" + blocker.sprite : ""
            sourceSize { width: width; height: height }
        }
        Label {
            id: message
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Theme.heading
        }
        BusyDots { id: dots; anchors.horizontalCenter: parent.horizontalCenter; visible: false }
        TextButton {
            id: action
            anchors.horizontalCenter: parent.horizontalCenter
            role: TextButton.Role.Main
            visible: false
        }
    }
}
