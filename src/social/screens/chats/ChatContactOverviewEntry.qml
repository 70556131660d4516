import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists
import Zorna.Scrolling
import Zorna.Social

// A buddy to write to. Held or drawn to the left, the row offers to hear nothing more of him and to part.
SlideRow {
    id: row

    property personFace person
    property bool isWayToOthers: false
    property real edge: Theme.large
    signal opened
    signal ignored
    signal removed

    width: 320
    height: Math.max(68, 4.6 * Theme.textSize)
    horizontal: !isWayToOthers
    margin: edge
    actions: [
        SlideAction {
            glyph: Glyphs.hidden
            textKey: "GalaxyOverview.Ignore"
            onClicked: { row.open = false; row.ignored() }
        },
        SlideAction {
            glyph: Glyphs.trash
            destructive: true
            nameKey: "Buddy.Remove"
            textKey: "Buddy.Remove.Short"
            onClicked: { row.open = false; row.removed() }
        }
    ]

    // What can be done stands beside this, not inside: iPhones would go through it first.
    Item {
        anchors.fill: parent
        Accessible.role: Accessible.ListItem
        Accessible.name: [row.person.name, row.person.presence, row.person.status].filter(Boolean).join(", ")
        Accessible.ignored: row.isWayToOthers
        Accessible.checkable: row.open
        Accessible.checked: row.open
        Accessible.onPressAction: row.open = !row.open
    }
    Holdable {
        id: face
        anchors.fill: parent
        nameKey: row.isWayToOthers ? "Chat.AddContact" : "Galaxy.WriteMessage"
        Accessible.name: row.isWayToOthers ? name : name + ", " + row.person.name
        Accessible.ignored: !row.isWayToOthers
        onClicked: row.opened()
        onHeld: row.open = !row.isWayToOthers

        Rectangle {
            anchors {
                fill: parent
                leftMargin: row.edge - Theme.small
                rightMargin: row.edge - Theme.small
                topMargin: 2
                bottomMargin: 2
            }
            visible: face.pressed || face.hovered
            radius: Theme.cardRadius
            color: Theme.hoverLight
        }
        FocusRing { anchors { leftMargin: row.edge - Theme.small; rightMargin: row.edge - Theme.small } }
        SignCircle {
            id: sign
            x: row.edge
            anchors.verticalCenter: parent.verticalCenter
            width: 44
            height: 44
            glyph: row.isWayToOthers ? Glyphs.personAdd : Glyphs.person
            // It leaves a finger that explores the screen the rest of the row.
            Accessible.role: Accessible.Button
            Accessible.name: face.name + ", " + row.person.name
            Accessible.ignored: row.isWayToOthers
            Accessible.onPressAction: face.Accessible.pressAction()
        }
        Presence {
            anchors { right: sign.right; bottom: sign.bottom }
            visible: row.person.online
            online: true
            width: 12
            height: 12
        }
        Label {
            id: add
            anchors {
                left: sign.right
                leftMargin: Theme.large
                right: parent.right
                rightMargin: row.edge
                verticalCenter: parent.verticalCenter
            }
            visible: row.isWayToOthers
            textKey: "Chat.AddContact"
            color: Theme.chosen
            font.weight: Font.DemiBold
        }
        Column {
            anchors { left: add.left; right: add.right; verticalCenter: parent.verticalCenter }
            visible: !row.isWayToOthers
            spacing: 5

            PersonName { width: parent.width; person: row.person; ranked: false; mayWrap: true }
            Label {
                width: parent.width
                visible: text
                text: row.person.status
                color: Theme[row.person.tone]
                font.pixelSize: Theme.detailSize
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
        }
        Rectangle {
            anchors { left: add.left; right: add.right; bottom: parent.bottom }
            height: 1
            color: Theme.hairline
            opacity: 0.7
        }
    }
}
