import QtQuick
import QtQuick.Window
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Profile

// The page of a player: his picture and name, what he calls himself, and how he stands.
ProfileOverviewBase {
    id: view

    // In low windows the picture stands beside the name, so that figures are in sight.
    readonly property bool isLow: Window.height < Theme.lowWindow

    implicitWidth: 320
    implicitHeight: column.height

    component Fact: Pressable {
        property alias sprite: sign.name
        property alias color: sign.color
        property alias text: what.text
        width: Math.min(what.implicitWidth + 22, texts.width)
        height: Math.max(24, what.height)
        visible: text
        interactable: false
        reasonKey: ""
        activeFocusOnTab: interactable
        Accessible.role: interactable ? Accessible.Button : Accessible.StaticText
        Accessible.name: text
        Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; size: 16 }
        Figure {
            id: what
            x: 22
            width: parent.width - x
            anchors.verticalCenter: parent.verticalCenter
            color: parent.interactable ? Theme.chosen : Theme.text
            font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
        }
    }

    Column {
        id: column
        width: parent.width
        spacing: Theme.small

        Item {
            width: parent.width
            height: visible ? 160 : 0
            visible: view.loading
            BusyDots { anchors.centerIn: parent; width: 32; height: 32 }
        }
        Item {
            id: who
            width: parent.width
            height: Math.max(picture.height, texts.y + texts.height)
            visible: view.known

            Pressable {
                id: picture
                width: portrait.width
                height: portrait.height
                interactable: view.own
                reasonKey: ""
                activeFocusOnTab: view.own
                nameKey: "PlayerProfile.Avatar.Change"
                Accessible.name: name
                Accessible.ignored: !view.own
                onClicked: view.OnAvatarClicked()

                Portrait {
                    id: portrait
                    size: 92
                    edge: Theme.chosen
                    Binding {
                        target: portrait.picture
                        property: "image"
                        value: view.image
                        when: view.image !== undefined
                    }
                }
                Rectangle {
                    anchors { right: parent.right; bottom: parent.bottom }
                    visible: view.own
                    width: 28
                    height: width
                    radius: width / 2
                    color: Theme.raised
                    border {
                        width: parent.activeFocus ? 2 : 1
                        color: parent.activeFocus ? Theme.chosen : Theme.hairline
                    }
                    Icon { anchors.centerIn: parent; glyph: Glyphs.edit; size: 12; color: Theme.chosen }
                }
                BusyDots { anchors.centerIn: parent; visible: view.saving; width: 32; height: 32; color: Theme.chosen }
            }
            Column {
                id: texts
                x: view.isLow ? picture.width + Theme.large : 0
                y: view.isLow ? 0 : picture.height + Theme.small
                width: parent.width - x
                spacing: Theme.small

                Item {
                    width: parent.width
                    height: called.height
                    Title {
                        id: called
                        width: Math.min(implicitWidth, parent.width - (signs.width > 0 ? signs.width + Theme.medium
                            : 0))
                        // A name that is written smaller takes less height, too.
                        height: contentHeight
                        textFormat: Text.PlainText
                        text: view.person.name
                        Accessible.name: [text, view.signs].filter(Boolean).join(", ")
                        font.pixelSize: Theme.greetingSize
                        lineHeight: 1.1
                        fontSizeMode: Text.HorizontalFit
                        minimumPixelSize: Theme.headingSize
                        wrapMode: Text.NoWrap
                    }
                    Row {
                        id: signs
                        x: called.contentWidth + Theme.medium
                        anchors.verticalCenter: called.verticalCenter
                        spacing: Theme.medium
                        Sprite {
                            anchors.verticalCenter: parent.verticalCenter
                            visible: view.person.flag
                            name: view.person.flag
                            size: 20
                        }
                        Icon {
                            anchors.verticalCenter: parent.verticalCenter
                            visible: view.gender
                            glyph: view.gender
                            size: 18
                            color: Theme.label
                        }
                    }
                }
                Label {
                    width: parent.width
                    visible: text
                    textFormat: Text.PlainText
                    text: view.title
                    color: Theme.warning
                    lineHeight: 1.1
                }
                Flow {
                    width: parent.width
                    spacing: Theme.large
                    Fact { sprite: view.classSprite; text: view.className }
                    Fact {
                        sprite: "alliance"
                        color: Theme.label
                        text: view.alliance
                        interactable: view.allianceOpens
                        onClicked: view.ShowAlliance()
                    }
                    Fact { sprite: "highscore"; color: Theme.label; text: view.rank }
                }
            }
        }
        EmptyPlace {
            width: parent.width
            topPadding: Theme.vast
            bottomPadding: Theme.huge
            visible: view.noticeKey && !view.known
            sign: Glyphs.person
            titleKey: view.noticeKey
        }
        Label {
            width: parent.width
            visible: view.noticeKey && view.known
            textKey: view.noticeKey
            color: Theme.label
            topPadding: Theme.large
            bottomPadding: Theme.large
        }
        UnifiedTextGroup {
            width: parent.width
            height: counts.height
            visible: view.counts.length

            Flow {
                id: counts
                width: parent.width
                topPadding: Theme.large
                bottomPadding: Theme.large
                Repeater {
                    model: view.counts
                    Column {
                        width: view.width / Math.min(3, view.counts.length)
                        spacing: 5
                        Accessible.role: Accessible.StaticText
                        Accessible.name: modelData.name + " " + modelData.amount
                        Figure {
                            width: parent.width - Theme.small
                            text: modelData.amount
                            color: Theme.heading
                            font { family: Theme.fontFamily; pixelSize: Theme.dialogTitleSize; weight: Font.DemiBold }
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: 12
                        }
                        UnifiedText {
                            width: parent.width - Theme.small
                            text: modelData.name
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            minimumPixelSize: 10
                            lineHeight: 1
                            wrapMode: Text.NoWrap
                        }
                    }
                }
            }
        }
        Column {
            width: parent.width
            Repeater {
                model: view.standings
                Standing { width: view.width; entries: modelData }
            }
        }
    }
}
