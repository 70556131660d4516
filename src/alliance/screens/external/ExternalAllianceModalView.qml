import QtQuick
import Zorna.Alliance
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation

ExternalAllianceModal {
    id: modal

    frame: look

    component Line: Item {
        property alias textKey: name.textKey
        property string value
        property alias figure: figure
        width: parent.width
        height: Math.max(48, name.height + Theme.large)
        visible: value || modal.loading
        Accessible.role: Accessible.StaticText
        Accessible.name: [name.text, value].filter(Boolean).join(" ")
        Label { id: name; anchors.verticalCenter: parent.verticalCenter; color: Theme.label; lineHeight: 1 }
        Figure {
            id: figure
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: Math.min(implicitWidth, parent.width - name.width - Theme.medium)
            text: parent.value
            color: Theme.heading
            font { family: Theme.fontFamily; weight: Font.DemiBold }
            elide: Text.ElideRight
        }
        BusyDots {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: 24
            height: 24
            visible: modal.loading && !parent.value
            color: Theme.label
        }
        Rectangle { width: parent.width; height: 1; color: Theme.hairline }
    }

    LinkOpener { id: page; fromPlayer: true }
    ModalFrame {
        id: look
        gap: 0

        Column {
            width: parent.width
            spacing: Theme.medium
            bottomPadding: Theme.small

            AllianceMedal {
                anchors.horizontalCenter: parent.horizontalCenter
                size: Math.max(56, Math.min(96, look.height * 0.16))
                classSprite: modal.classSprite
                glows: look.height > Theme.lowWindow
            }
            Title {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                text: modal.alliance.name
                Accessible.name: [text, modal.alliance.language].filter(Boolean).join(", ")
                lineHeight: 1.1
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.small
                Badge {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: text
                    quiet: true
                    text: modal.alliance.tag
                }
                Sprite {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: name
                    name: modal.alliance.flag
                    size: 16
                }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: text
                    text: modal.className
                    lineHeight: 1
                }
            }
        }
        Column {
            width: parent.width
            Line { textKey: "Alliance.Members"; value: modal.members }
            Line { textKey: "PlanetOverview.SideBar.Highscore"; value: modal.highscore }
            Line {
                textKey: "Alliance.Homepage"
                value: modal.homepage.replace(/^https?:\/\/|\/$/g, "")
                figure.color: Theme.chosen
                Accessible.ignored: true
                Pressable {
                    anchors.fill: parent
                    visible: modal.homepage
                    Accessible.role: Accessible.Link
                    nameKey: "Alliance.Homepage"
                    Accessible.name: name + ", " + modal.homepage
                    onClicked: page.Open(modal.homepage)
                    FocusRing {}
                }
            }
        }
    }
}
