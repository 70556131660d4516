import QtQuick
import Zorna.Kit
import Zorna.Scenes

SplashLoader {
    id: splash
    anchors.fill: parent
    infoText: info
    progressText: progress
    retryButton: retry.item

    Rectangle { anchors.fill: parent; color: Theme.space }
    Loader {
        anchors.fill: parent
        active: splash.isShown
        source: "SplashSpace.qml"
    }
    Column {
        // Below the planet.
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 0.14 * parent.height }
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        spacing: Theme.huge

        Title {
            anchors.horizontalCenter: parent.horizontalCenter
            text: "ZORNA"
            font.letterSpacing: Theme.small
        }
        Rectangle {
            width: parent.width
            height: Theme.tiny
            radius: height / 2
            color: Theme.hairline
            visible: !splash.failed
            Accessible.role: Accessible.ProgressBar
            Accessible.name: info.text + " " + progress.text

            Rectangle {
                width: parent.width * splash.percentage / 100
                height: parent.height
                radius: parent.radius
                color: Theme.chosen
            }
        }
        Item {
            width: parent.width
            height: info.height

            Label {
                id: info
                width: parent.width - (progress.visible ? progress.width + Theme.small : 0)
                color: splash.failed ? Theme.text : Theme.label
                horizontalAlignment: splash.failed ? Text.AlignHCenter : Text.AlignLeft
            }
            Label {
                id: progress
                anchors.right: parent.right
                color: Theme.label
                visible: !splash.failed
            }
        }
        Loader {
            id: retry
            width: parent.width
            active: splash.failed
            source: "SplashRetry.qml"
        }
    }
}
