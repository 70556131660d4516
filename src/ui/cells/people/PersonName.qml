import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// The name of a player in the colour of his status, with his flag and the sign of his rank. `status` beside it says the
// same in words.
Row {
    id: view

    property personFace person
    property alias label: name
    // The alliance's tag stands beside the name where it has no line of its own.
    property bool tagged: false
    // A press on the name leads to his profile.
    property bool linked: false
    // Where there is little room, the name is worth more than the sign of his rank.
    property bool ranked: true
    // Rows with a line to spare show long names in full.
    property alias mayWrap: name.mayWrap
    property alias line: name.line
    readonly property bool hasTag: tagged && person.tag !== ""
    readonly property bool hasRank: ranked && person.rank !== ""
    // The room that the signs leave for the name. It stays the same while a row waits out of sight to be used again, so
    // that the name is laid out once.
    readonly property real room: width - (person.flag ? flag.width + spacing : 0) - (hasRank ? rank.width + spacing : 0)
        - (hasTag ? tag.width + spacing : 0)

    spacing: 6

    NameText {
        id: name
        room: view.room
        line: view.width
        text: view.person.name
        color: Theme[view.person.tone]
        font {
            strikeout: view.person.banned
            underline: link.item !== null && (link.item.hovered || link.item.activeFocus)
        }
        Accessible.ignored: link.active

        Loader {
            id: link
            // A finger that means the name comes from above, and what stands below it keeps its own place.
            anchors { fill: parent; topMargin: -Theme.small }
            active: view.linked && view.person.known
            sourceComponent: PersonLink {
                person: view.person
                Accessible.role: Accessible.Link
                nameKey: "PlanetOverview.SideBar.Profile"
                Accessible.name: name + ", " + person.name
            }
        }
    }
    Figure {
        id: tag
        anchors.verticalCenter: name.verticalCenter
        width: Math.min(implicitWidth, view.width * 0.4)
        visible: view.hasTag
        text: "[" + view.person.tag + "]"
        color: view.person.ally ? Theme.good : Theme.label
        // The name's own size may depend on what is left beside it.
        font {
            family: Theme.fontFamily
            pixelSize: Math.round((name.isNarrow ? Theme.detailSize - 1 : Theme.textSize) * 0.87)
        }
    }
    Sprite {
        id: flag
        anchors.verticalCenter: name.verticalCenter
        visible: view.person.flag
        name: view.person.flag
        size: 16
    }
    Sprite {
        id: rank
        anchors.verticalCenter: name.verticalCenter
        visible: view.hasRank
        name: view.person.rank
        size: 16
    }
}
