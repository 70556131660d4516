import QtQuick
import Zorna.Cells
import Zorna.Galaxy
import Zorna.Images
import Zorna.Kit
import Zorna.People

// Somebody or something that a search has found. A planet leads into the galaxy.
Item {
    id: row

    property searchResult found
    property bool last: false

    implicitHeight: Math.max(64, texts.height + Theme.huge)
    Accessible.role: Accessible.ListItem
    Accessible.name: [found.person.name, found.person.tag, found.person.status, found.person.rankName, detail.text,
        found.hasWorld ? found.world.marks : found.place, found.person.standing].filter(Boolean).join(", ")

    CoordinatesLinkBase {
        id: way
        anchors { fill: parent; leftMargin: -Theme.small; rightMargin: -Theme.small }
        visible: place
        place: row.found.hasWorld ? row.found.place : ""
        Accessible.role: Accessible.Link
        Accessible.name: place
        Rectangle {
            anchors.fill: parent
            visible: way.pressed || way.hovered
            radius: Theme.controlRadius
            color: Theme.hoverLight
        }
        FocusRing {}
    }
    World {
        id: world
        anchors.verticalCenter: parent.verticalCenter
        visible: row.found.hasWorld
        world: row.found.world
        size: 44
    }
    Column {
        id: texts
        x: world.visible ? 56 : 0
        width: tools.x - x - Theme.small
        anchors.verticalCenter: parent.verticalCenter
        spacing: 6

        PersonName {
            width: parent.width
            person: row.found.person
            tagged: width > 150 * Theme.textScale
            mayWrap: !more.visible
        }
        Row {
            id: more
            width: parent.width
            visible: row.found.detail || row.found.place
            spacing: 6
            Figure {
                id: detail
                width: Math.min(implicitWidth, parent.width - (link.visible ? link.width + 6 : 0))
                anchors.verticalCenter: parent.verticalCenter
                text: row.found.detail
                color: Theme.label
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
            }
            Figure {
                id: link
                anchors.verticalCenter: parent.verticalCenter
                visible: text
                text: row.found.place
                color: row.found.hasWorld ? Theme.chosen : Theme.label
                font.pixelSize: Theme.detailSize
            }
        }
    }
    Row {
        id: tools
        anchors { right: parent.right; rightMargin: -Theme.small; verticalCenter: parent.verticalCenter }
        Figure {
            anchors.verticalCenter: parent.verticalCenter
            visible: row.width > 280 * Theme.textScale
            text: row.found.person.position
            color: Theme.label
            font.pixelSize: Theme.detailSize
            rightPadding: Theme.small
        }
        PersonActions { anchors.verticalCenter: parent.verticalCenter; offer: row.found.offer }
    }
    Rectangle {
        x: texts.x
        width: parent.width - x
        anchors.bottom: parent.bottom
        visible: !row.last
        height: 1
        color: Theme.hairline
    }
}
