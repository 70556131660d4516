import QtQuick
import Zorna.Account
import Zorna.Forms
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit
import Zorna.Scrolling

AccountSettingsForm {
    id: view

    input: code
    submitButton: redeem
    signOutButton: leave
    version: version

    BoundedScrollRect {
        id: page

        readonly property real free: height - top.height - bottom.height - Theme.small - Theme.bottomRoom

        anchors.fill: parent
        SoftEnds {}
        content: Item {
            width: page.width
            height: page.height + Math.max(0, Theme.huge - page.free)

            Planet {
                x: (parent.width - width) / 2 + 60
                y: top.height
                visible: page.free > 90
                look: "desert-2"
                size: Math.max(620, page.width)
                opacity: 0.75
            }
            Rectangle {
                y: bottom.y - 160
                width: parent.width
                height: parent.height - y
                visible: page.free > 90
                gradient: Gradient {
                    GradientStop { position: 0; color: Qt.alpha(Theme.space, 0) }
                    GradientStop { position: 0.6; color: Qt.alpha(Theme.space, 0.8) }
                    GradientStop { position: 1; color: Theme.space }
                }
            }
            Column {
                id: top
                x: Theme.edgeOf(page.width)
                y: Theme.small
                width: page.width - 2 * x
                spacing: Theme.medium

                Card {
                    width: parent.width
                    height: Math.max(84, who.height + 2 * Theme.large)

                    Rectangle {
                        id: face
                        x: Theme.large
                        anchors.verticalCenter: parent.verticalCenter
                        width: 52
                        height: 52
                        radius: 26
                        color: Theme.plainFace
                        Icon { anchors.centerIn: parent; glyph: Glyphs.person; size: 22; color: Theme.chosen }
                    }
                    Label { id: account; visible: false; textKey: "AccountSettings.Header" }
                    Label {
                        id: who
                        anchors {
                            left: face.right
                            leftMargin: Theme.large
                            right: parent.right
                            rightMargin: Theme.large
                            verticalCenter: parent.verticalCenter
                        }
                        text: view.accountName
                        // The id of a guest says nothing by itself.
                        Accessible.name: view.guest && text ? account.text + ", " + text : text
                        color: Theme.heading
                        font { pixelSize: view.guest ? Theme.labelSize : Theme.headingSize; weight: Font.DemiBold }
                        lineHeight: 1.1
                        wrapMode: Text.WrapAnywhere
                    }
                }
                Column {
                    x: Theme.small
                    width: parent.width - 2 * x

                    LinkRow {
                        visible: !view.guest
                        glyph: Glyphs.key
                        textKey: "AccountSettings.ChangePassword"
                        onClicked: view.OnChangePasswordClicked()
                    }
                    LinkRow {
                        visible: !view.guest
                        glyph: Glyphs.message
                        textKey: "AccountSettings.ChangeEmail"
                        leadsTo: Glyphs.link
                        onClicked: view.OnChangeEmailClicked()
                    }
                    LinkRow {
                        last: true
                        glyph: Glyphs.language
                        textKey: "Settings.Language"
                        onClicked: view.OnChangeLanguageClicked()
                    }
                }
                Caption { x: Theme.small; width: parent.width - 2 * x; textKey: "AccountSettings.HaveCode" }
                Item {
                    readonly property bool aside: true
                    readonly property bool isTight: width - redeem.implicitWidth < 160 * Theme.textScale

                    width: parent.width
                    height: isTight ? redeem.y + redeem.height : code.height

                    PlainInput {
                        id: code
                        width: parent.isTight ? parent.width : parent.width - redeem.width - Theme.small
                        labelKey: "AccountSettings.Code"
                        field.content: InputFieldBase.Code
                    }
                    TextButton {
                        id: redeem
                        x: parent.width - width
                        y: parent.isTight ? code.height + Theme.small : 0
                        width: parent.isTight ? parent.width : implicitWidth
                        height: code.field.height
                        textKey: "AccountSettings.Redeem"
                    }
                }
            }
            Column {
                id: bottom
                x: Theme.edgeOf(page.width)
                y: parent.height - height - Theme.bottomRoom
                width: page.width - 2 * x
                spacing: Theme.medium
                bottomPadding: Theme.large

                Title {
                    x: Theme.small
                    width: parent.width - 2 * x
                    visible: view.guest
                    textKey: "AccountSettings.KeepWhatYouBuild"
                }
                Label {
                    x: Theme.small
                    width: parent.width - 2 * x
                    visible: view.guest
                    textKey: "AccountSettings.OnThisDeviceOnly"
                }
                TextButton {
                    width: parent.width
                    visible: view.guest
                    role: TextButton.Role.Main
                    textKey: "AccountSettings.Upgrade"
                    onClicked: view.OnUpgradeAccountClicked()
                }
                TextButton {
                    id: leave
                    width: parent.width
                    role: TextButton.Role.Neutral
                    textKey: "AccountSettings.SignOut"
                    onClicked: view.OnSignOutClicked()
                }
                Label {
                    id: version
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    color: Theme.label
                    font.pixelSize: Theme.labelSize
                    lineHeight: 1
                }
            }
        }
    }
}
