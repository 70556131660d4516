import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists
import Zorna.Social

// A buddy, or somebody whom the player does not want to hear. What is rarely done comes in when the row is drawn to the
// left.
SlideRow {
    id: row

    property peopleRowFace shown
    property real edge: Theme.large
    property bool isIgnored: false
    signal written
    signal visited
    signal removed
    signal heard

    height: Math.max(60, who.height)
    margin: edge
    horizontal: !isIgnored
    actions: [
        SlideAction {
            glyph: Glyphs.planet
            nameKey: "Buddy.Home"
            textKey: "GalaxyOverview.Galaxy"
            interactable: row.shown.hasHome
            reasonKey: "Buddy.Home.Unknown"
            onClicked: { row.open = false; row.visited() }
        },
        SlideAction {
            glyph: Glyphs.trash
            destructive: true
            nameKey: "Buddy.Remove"
            textKey: "Buddy.Remove.Short"
            onClicked: { row.open = false; row.removed() }
        }
    ]

    PersonRow {
        id: who
        x: row.edge
        width: parent.width - 2 * x
        anchors.verticalCenter: parent.verticalCenter
        person: row.shown.person
        Accessible.checkable: row.open
        Accessible.checked: row.open
        Accessible.onPressAction: row.open = row.horizontal && !row.open
        face: Presence { anchors.verticalCenter: parent.verticalCenter; online: row.shown.person.online }

        IconButton {
            anchors.verticalCenter: parent.verticalCenter
            visible: !row.isIgnored
            background: "transparent"
            color: Theme.label
            glyph: Glyphs.chat
            nameKey: "Galaxy.WriteMessage"
            Accessible.name: name + ", " + row.shown.person.name
            onClicked: row.written()
        }
        IconButton {
            anchors.verticalCenter: parent.verticalCenter
            visible: row.isIgnored
            interactable: !row.shown.busy
            background: "transparent"
            color: Theme.label
            glyph: Glyphs.visible
            nameKey: "GalaxyOverview.UnIgnore"
            Accessible.name: name + ", " + row.shown.person.name
            onClicked: row.heard()
        }
    }
}
