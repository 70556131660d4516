import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lobby

// How a universe looks in a list: its planet, whose it is, what it is like, how busy it is.
PressableCard {
    id: face

    property string universe
    property string language
    property bool waiting: false
    readonly property alias serverName: name
    readonly property alias accountName: account
    readonly property alias rank: rank
    readonly property alias onlineCount: online
    readonly property alias age: age
    readonly property alias serverType: type
    readonly property alias serverTypeImage: typeImage
    readonly property alias flagImage: flag
    readonly property alias vacationMode: vacation
    readonly property alias bannedButton: banned

    implicitHeight: Math.max(planet.height, texts.height) + 2 * Theme.medium
    nameKey: "Settings.Players"
    Accessible.name: [name.text, account.text, account.text ? rank.text : "", type.text, age.text, language,
        online.visible ? face.name + " " + online.text : "", banned.visible ? banned.words : "",
        vacation.visible ? vacation.text : ""].filter(Boolean).join(", ")

    Planet {
        id: planet
        anchors { left: parent.left; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        look: face.universe
        size: 56
        visible: !face.waiting
    }
    BusyDots {
        anchors.centerIn: planet
        visible: face.waiting
        color: Theme.chosen
    }
    Column {
        id: texts
        anchors {
            left: planet.right
            right: parent.right
            verticalCenter: parent.verticalCenter
            margins: Theme.medium
        }
        opacity: face.waiting ? 0.5 : 1
        spacing: 2

        Item {
            width: parent.width
            height: name.height

            Label {
                id: name

                readonly property real room: busy.x - flag.width - 2 * Theme.small

                width: Math.min(Math.ceil(whole.advanceWidth) + 1, room)
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1.1
                wrapMode: Text.WordWrap
                TextMetrics { id: whole; text: name.text; font: name.font }
            }
            Sprite {
                id: flag
                anchors { left: name.right; leftMargin: Theme.small; verticalCenter: parent.verticalCenter }
                size: Theme.textSize
            }
            Row {
                id: busy
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                visible: online.visible
                spacing: Theme.tiny + 2

                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    glyph: Glyphs.person
                    size: Theme.labelSize
                    color: Theme.good
                }
                Label {
                    id: online
                    font { pixelSize: Theme.detailSize; family: Theme.figuresFamily }
                    lineHeight: 1
                    wrapMode: Text.NoWrap
                }
            }
        }
        Flow {
            width: parent.width
            visible: account.text

            Label {
                id: account
                width: Math.min(Math.ceil(player.advanceWidth) + 1 + rightPadding, texts.width)
                rightPadding: Theme.small
                lineHeight: 1.1
                TextMetrics { id: player; text: account.text; font: account.font }
            }
            Label {
                id: rank
                height: account.height
                verticalAlignment: Text.AlignVCenter
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1
                wrapMode: Text.NoWrap
            }
        }
        Flow {
            width: parent.width

            Row {
                visible: type.text
                rightPadding: Theme.medium
                spacing: Theme.tiny + 2

                Sprite {
                    id: typeImage
                    anchors.verticalCenter: parent.verticalCenter
                    size: Theme.textSize
                    color: Theme.label
                }
                Label {
                    id: type
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                    lineHeight: 1.1
                    wrapMode: Text.NoWrap
                }
            }
            Label {
                id: age
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
                wrapMode: Text.NoWrap
            }
        }
        Row {
            visible: banned.visible || vacation.visible
            topPadding: Theme.tiny
            spacing: Theme.small

            BannedButton { id: banned; Accessible.name: words + ", " + name.text }
            Badge {
                id: vacation
                quiet: true
                label.textKey: "GameAccountPanel.VacationMode"
            }
        }
    }
}
