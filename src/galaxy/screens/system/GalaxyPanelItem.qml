import QtQuick
import Zorna.Cells
import Zorna.Galaxy
import Zorna.Images
import Zorna.Kit
import Zorna.Marks

// A position on the line that leads out from the star. Each thing that lies there opens its own page.
Item {
    id: row

    property slotFace slot
    property bool open: false
    // The introduction leads to this position.
    property bool asked: false
    property bool last: false
    property real axis: 70
    // The row was pressed: at a part as in `SlotPart`, or -1 for whatever lies there.
    signal chosen(int part)

    readonly property bool lit: slot.onPlanet || slot.onMoon
    readonly property bool slim: !slot.taken && !slot.space

    implicitHeight: Math.round(slim ? Math.max(Theme.touch, 2.1 * Theme.textSize) : Math.max(56, 3.7 * Theme.textSize))
    opacity: slot.masked ? 0.28 : 1

    component Part: Pressable {
        property int part
        property worldFace world
        property bool awaited: false
        // Moons and debris fields are called alike.
        readonly property string owner: part > 0 ? row.slot.planet.name || row.slot.position : ""
        height: row.height
        width: Theme.touch
        Accessible.name: [name || world.name, owner, world.marks, awaited ? underWay.text : ""].filter(Boolean)
            .join(", ")
        Accessible.ignored: row.slot.masked
        onClicked: row.chosen(part)
        FocusRing {}
    }

    Label { id: underWay; visible: false; textKey: "SendFleet.Generic.FleetDispatched" }
    Rectangle {
        anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small }
        visible: row.open || row.lit || row.slot.found || whole.pressed || whole.hovered
        opacity: row.open || row.lit || row.slot.found ? 1 : 0.5
        radius: Theme.controlRadius
        border { width: row.slot.found ? 2 : 0; color: Theme.chosen }
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: row.open ? Theme.chosenFace : Theme.plainFace }
            GradientStop { position: 1; color: Qt.alpha(Theme.plainFace, 0.25) }
        }
    }
    Rectangle { x: row.axis - 0.5; width: 1; height: row.last ? row.height / 2 : row.height; color: Theme.grip }
    Pressable {
        id: whole
        anchors.fill: parent
        Accessible.name: [row.slot.position, row.slot.person.name || (move.item ? move.item.text : text.text),
            row.slot.person.tag, row.slot.person.status, row.slot.person.rankName].filter(Boolean).join(", ")
        Accessible.ignored: row.slot.masked
        onClicked: row.chosen(row.slot.other ? 3 : -1)
        FocusRing { anchors { leftMargin: Theme.small; rightMargin: Theme.small } }
        ActionHighlighter { flights: true; active: row.asked && !row.open && !row.slot.hasPlanet }
    }
    Figure {
        x: Theme.medium
        width: 26
        anchors.verticalCenter: parent.verticalCenter
        horizontalAlignment: Text.AlignRight
        text: row.slot.position
        color: Theme.label
        font.pixelSize: Theme.detailSize
        Accessible.ignored: true
    }

    Rectangle {
        visible: row.slim
        anchors.verticalCenter: parent.verticalCenter
        x: row.axis - 5
        width: 10
        height: 10
        radius: 5
        color: Theme.space
        border { width: 1.5; color: row.slot.moving ? Theme.good : Theme.grip }
    }
    Rectangle {
        visible: row.slot.space && !row.slot.hasPlanet
        anchors.verticalCenter: parent.verticalCenter
        x: row.axis - 20
        width: 40
        height: 40
        radius: 20
        color: Theme.surface
        border { width: 1; color: Theme.grip }
        Sprite { anchors.centerIn: parent; name: "galaxy"; size: 24; color: Theme.premium }
    }
    Part {
        part: 0
        x: row.axis - width / 2
        width: 52
        visible: row.slot.hasPlanet
        world: row.slot.planet
        awaited: row.slot.planetAwaited
        World {
            anchors.centerIn: parent
            size: 40
            world: parent.world
            chosen: row.slot.onPlanet
            awaited: parent.awaited
            opacity: row.slot.destroyed ? 0.35 : 1
        }
        Icon { anchors.centerIn: parent; visible: row.slot.destroyed; glyph: Glyphs.close; color: Theme.hostileText }
        ActionHighlighter { flights: true; active: row.asked && !row.open }
    }
    Column {
        x: row.axis + 34
        // A free place has nothing beside its name but debris, so the name has more room.
        width: row.width - x - (!row.slim ? 108 : row.slot.debris ? 64 : Theme.large)
        anchors.verticalCenter: parent.verticalCenter
        Accessible.ignored: true
        spacing: 4

        PersonName {
            width: parent.width
            visible: row.slot.taken && !row.slot.destroyed
            person: row.slot.person
            ranked: width > 130
            mayWrap: true
        }
        Row {
            width: parent.width
            visible: row.slot.taken && !row.slot.destroyed && (tag.text || marks.text)
            spacing: 6
            Figure {
                id: tag
                width: Math.min(implicitWidth, parent.width - (marks.text ? marks.width + parent.spacing : 0))
                visible: text
                text: row.slot.person.tag ? "[" + row.slot.person.tag + "]" : ""
                color: row.slot.person.ally ? Theme.good : Theme.label
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
            }
            Figure {
                id: marks
                visible: text
                markup: row.slot.person.marks ? "( " + row.slot.person.marks + " )" : ""
                color: Theme.heading
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
            }
        }
        Figure {
            id: text
            width: parent.width
            visible: (row.slim && !row.slot.moving) || row.slot.destroyed || row.slot.space
            text: row.slot.space && row.slot.hasPlanet && !row.slot.destroyed ? row.slot.planet.name : otherwise.text
            color: row.slot.destroyed ? Theme.hostileText : row.slot.space ? Theme.heading : Theme.label
            font {
                family: Theme.fontFamily
                pixelSize: row.slim ? Theme.detailSize : Theme.textSize
                weight: row.slot.space ? Font.DemiBold : Font.Normal
            }
            Accessible.ignored: true
            Label {
                id: otherwise
                visible: false
                textKey: row.slot.destroyed ? "GalaxyView.DestroyedPlanet" : row.slot.space
                    ? "General.UnknownPlanetName" : "Galaxy.Free"
            }
        }
        Loader {
            id: move
            active: row.slot.moving
            visible: active
            width: parent.width
            sourceComponent: Countdown {
                end: row.slot.arrival
                activeKey: "Relocation.ArrivalInProgress"
                color: row.slot.blocked ? Theme.hostileText : Theme.good
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
                wrapMode: Text.Wrap
            }
        }
    }
    Part {
        part: 1
        x: row.width - 104
        visible: row.slot.hasMoon
        nameKey: row.slot.moonDestroyed ? "GalaxyView.DestroyedMoon" : ""
        world: row.slot.moon
        awaited: row.slot.moonAwaited
        World {
            anchors.centerIn: parent
            size: 28
            world: parent.world
            chosen: row.slot.onMoon
            awaited: parent.awaited
            opacity: row.slot.moonDestroyed ? 0.35 : 1
        }
        Icon {
            anchors.centerIn: parent
            visible: row.slot.moonDestroyed
            glyph: Glyphs.close
            size: 16
            color: Theme.hostileText
        }
    }
    Sprite {
        visible: row.slot.space
        x: row.width - 104 + (44 - size) / 2
        anchors.verticalCenter: parent.verticalCenter
        name: "expedition"
        size: 24
    }
    Part {
        part: 2
        x: row.width - 60
        visible: row.slot.debris
        nameKey: "Galaxy.DebrisField"
        Sprite { anchors.centerIn: parent; name: "debris"; size: 22; color: Theme[row.slot.debris || "off"] }
    }
}
