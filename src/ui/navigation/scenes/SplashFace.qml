import QtQuick
import Zorna.Kit
import Zorna.Scenes

Item {
    id: face

    property int percentage
    property bool failed
    property bool canPlayOn
    property alias info: info
    property alias progress: progress
    property alias retryButton: retry.item
    property alias playOnButton: playOn.item

    SplashSpace { anchors.fill: parent }
    Column {
        // The title and the progress stand below the planet.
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
            visible: !face.failed
            Accessible.role: Accessible.ProgressBar
            Accessible.name: info.text + " " + progress.text

            Rectangle {
                width: parent.width * face.percentage / 100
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
                color: face.failed ? Theme.text : Theme.label
                horizontalAlignment: face.failed ? Text.AlignHCenter : Text.AlignLeft
            }
            Label {
                id: progress
                anchors.right: parent.right
                color: Theme.label
                visible: !face.failed
            }
        }
        Loader {
            id: retry
            width: parent.width
            active: face.failed
            sourceComponent: TextButton {
                role: TextButton.Role.Main
                textKey: "Generic.Retry"
            }
        }
        Loader {
            id: playOn
            width: parent.width
            active: face.canPlayOn
            sourceComponent: TextButton { textKey: "Splash.PlayOn" }
        }
    }
}
