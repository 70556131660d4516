import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.SignIn

WelcomeBase {
    id: welcome

    statusText: status
    infoMessagePanel: status
    signInOptions: options
    versionInformation: version
    copyInstallationIdButton: copyId

    Planet {
        x: parent.width - 0.72 * width
        y: -0.2 * height
        look: "terra-4711"
        size: Math.min(1.1 * parent.width, 0.66 * parent.height)
    }
    Column {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.large }
        width: Math.min(parent.width - 2 * Theme.large, Theme.readableWidth)
        spacing: Theme.small

        Title {
            width: parent.width
            font.pixelSize: Theme.greetingSize
            lineHeight: 1.1
            textKey: "WelcomePanel.Headline"
        }
        Label {
            width: parent.width
            color: Theme.label
            bottomPadding: Theme.large
            textKey: "WelcomePanel.Explanation"
        }
        Label {
            id: status
            width: parent.width
            visible: false
            color: Theme.warning
        }
        SignInOptions { id: options; width: parent.width }
        Pressable {
            id: copyId
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.max(Theme.touch, version.implicitWidth)
            height: Theme.touch
            Accessible.name: version.text
            Label {
                id: version
                anchors.centerIn: parent
                color: copyId.pressed ? Theme.text : Theme.off
                font.pixelSize: Theme.labelSize
            }
        }
    }
}
