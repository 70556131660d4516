import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lobby

// How a universe looks in a list: its planet, whose it is, what it is like, how busy it is.
PressableCard {
    id: face

    property string universe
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
    Accessible.name: name.text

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
        anchors { left: planet.right; right: parent.right; verticalCenter: parent.verticalCenter; margins: Theme.medium }
        opacity: face.waiting ? 0.5 : 1
        spacing: 2

        Item {
            width: parent.width
            height: name.height

            Label {
                id: name
                width: Math.min(implicitWidth, parent.width - online.width - flag.width - 3 * Theme.small)
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1.1
                maximumLineCount: 1
                elide: Text.ElideRight
            }
            Sprite {
                id: flag
                anchors { left: name.right; leftMargin: Theme.small; verticalCenter: parent.verticalCenter }
                size: Theme.textSize
            }
            Rectangle {
                anchors { right: online.left; rightMargin: Theme.small - 2; verticalCenter: parent.verticalCenter }
                width: Theme.small
                height: width
                radius: width / 2
                color: Theme.good
            }
            Label {
                id: online
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                font { pixelSize: Theme.detailSize; family: Theme.figuresFamily }
                lineHeight: 1
            }
        }
        Row {
            width: parent.width
            visible: account.text
            spacing: Theme.small

            Label {
                id: account
                width: Math.min(implicitWidth, parent.width - rank.width - Theme.small)
                lineHeight: 1.1
                maximumLineCount: 1
                elide: Text.ElideRight
            }
            Label {
                id: rank
                anchors.verticalCenter: parent.verticalCenter
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
            }
        }
        Row {
            width: parent.width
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
            }
            Label {
                visible: type.text && age.visible
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
                text: "·"
            }
            Label {
                id: age
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
            }
        }
        Row {
            visible: banned.visible || vacation.visible
            topPadding: Theme.tiny
            spacing: Theme.small

            BannedButton { id: banned }
            Badge {
                id: vacation
                quiet: true
                label.textKey: "GameAccountPanel.VacationMode"
            }
        }
    }
}
