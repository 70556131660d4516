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

    // In low windows the buttons stand beside the texts.
    readonly property bool isLow: Theme.isOnItsSide(welcome)
    readonly property bool isTight: !isLow && height < 600 * Theme.textScale
    // The height above the texts, whichever of them is shown.
    readonly property real room: height - title.height - (isTight ? 0 : explanation.height) - Theme.vast
        - (isLow ? 0 : ways.height)

    Planet {
        x: (welcome.isLow ? ways.x : parent.width) - 0.72 * width
        y: -0.2 * height
        look: "terra-4711"
        size: Math.round(Math.min(1.1 * parent.width, 0.66 * parent.height, room / 0.8))
    }
    Column {
        x: welcome.isLow ? Theme.vast : ways.x
        y: (welcome.isLow ? parent.height - Theme.large : ways.y - spacing) - height
        width: welcome.isLow ? ways.x - x - Theme.huge : ways.width
        spacing: Theme.small

        Title {
            id: title
            width: parent.width
            // With large texts on a small phone there is only room for the headline or for a notice.
            visible: !welcome.isTight || welcome.height >= 450 * Theme.textScale || !(status.visible || refusal.visible)
            font.pixelSize: Theme.greetingSize
            lineHeight: 1.1
            textKey: "WelcomePanel.Headline"
        }
        // What went wrong takes the place of the explanation, so that the buttons and the headline stay where they are.
        Label {
            id: explanation
            width: parent.width
            visible: !welcome.isTight && !status.visible && !refusal.visible
            color: Theme.label
            bottomPadding: Theme.large
            textKey: "WelcomePanel.Explanation"
        }
        Label {
            id: status
            width: parent.width
            visible: false
            color: Theme.warning
            bottomPadding: Theme.large
        }
        Label {
            id: refusal
            width: parent.width
            visible: false
            color: Theme.hostileText
            bottomPadding: Theme.large
            Accessible.role: Accessible.AlertMessage
            Accessible.name: text
        }
    }
    Column {
        id: ways
        x: welcome.isLow ? parent.width - width - Theme.huge : (parent.width - width) / 2
        y: parent.height - height - Theme.large
        width: welcome.isLow ? 0.46 * parent.width : Math.min(parent.width - 2 * Theme.large, Theme.readableWidth)
        spacing: Theme.small

        SignInOptions { id: options; width: parent.width; statusText: refusal }
        Pressable {
            id: copyId
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.max(Theme.touch, version.implicitWidth)
            height: Theme.touch
            nameKey: "LobbyMenu.CopyInstallationId"
            Accessible.name: name + ", " + version.text
            FocusRing {}
            Label {
                id: version
                anchors.centerIn: parent
                color: copyId.pressed ? Theme.text : Theme.off
                font.pixelSize: Theme.labelSize
            }
        }
    }
}
