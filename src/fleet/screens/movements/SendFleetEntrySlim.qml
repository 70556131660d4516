import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Movements

// One leg of a flight in a line: what and when, from where to where. A tap unfolds what the player may do with the
// fleet.
SendFleetEntryBase {
    id: entry

    // That of the unfolded row: the player deals with one fleet at a time.
    property int missionAtHand: 0
    property real edge: Theme.large
    readonly property color tone: Theme[fleet.tone]
    readonly property bool acts: fleet.canRecall || fleet.canUnite || fleet.canSpy || fleet.canMessage

    implicitHeight: head.height + actions.height
    height: implicitHeight

    component Place: Row {
        id: end
        property worldFace world
        property real room
        readonly property string text: world.name + " " + world.place
        spacing: 6
        World { id: picture; anchors.verticalCenter: parent.verticalCenter; size: 16; world: end.world }
        Figure {
            width: Math.min(implicitWidth, end.room - 22)
            text: end.text
            color: entry.open ? Theme.chosen : Theme.label
            font.pixelSize: Theme.detailSize
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 10
            Accessible.ignored: true
            // While the row is unfolded, both ends lead into the galaxy.
            Loader {
                anchors { fill: parent; topMargin: -Theme.small; bottomMargin: -Theme.small }
                active: entry.open && end.world.place
                sourceComponent: CoordinatesLinkBase {
                    place: end.world.place
                    Accessible.role: Accessible.Link
                    Accessible.name: end.text
                    FocusRing {}
                }
            }
        }
    }

    Rectangle {
        anchors.fill: parent
        visible: entry.fleet.hostile
        color: Qt.alpha(Theme.hostile, 0.12)
    }
    Pressable {
        id: head
        width: parent.width
        height: Math.max(64, texts.height + Theme.large)
        interactable: entry.acts
        reasonKey: ""
        Accessible.role: entry.acts ? Accessible.Button : Accessible.StaticText
        Accessible.name: [entry.fleet.words + " " + entry.arrival, from.text, to.text, entry.fleet.unitsInWords]
            .filter(Boolean).join(", ")
        Accessible.checkable: entry.acts
        Accessible.checked: entry.open
        onClicked: entry.Toggle()

        FocusRing { anchors { leftMargin: Theme.tiny; rightMargin: Theme.tiny } }
        ActionHighlighter {
            actions: ["recall_fleet"]
            mission: entry.fleet.mission
            missionAtHand: entry.missionAtHand
            active: entry.fleet.canRecall && !entry.open
        }
    }
    Sprite {
        id: sign
        anchors { left: parent.left; leftMargin: entry.edge; verticalCenter: head.verticalCenter }
        name: entry.fleet.sprite
        size: 24
        color: entry.tone
    }
    Column {
        id: texts
        anchors {
            left: sign.right
            leftMargin: Theme.medium
            right: parent.right
            rightMargin: entry.edge
            verticalCenter: head.verticalCenter
        }
        spacing: Theme.small

        Item {
            width: parent.width
            height: time.height
            Figure {
                id: time
                text: entry.arrival
                color: entry.tone
                font.weight: Font.DemiBold
                Accessible.ignored: true
            }
            Figure {
                x: Math.max(92 * Theme.textScale, time.width + Theme.medium)
                visible: x + width < units.x
                text: entry.clock
                Accessible.ignored: true
            }
            Row {
                id: units
                anchors.right: parent.right
                spacing: 6
                Figure {
                    text: entry.fleet.units
                    color: Theme.heading
                    font.weight: Font.DemiBold
                    Accessible.ignored: true
                }
                Sprite {
                    anchors.verticalCenter: parent.verticalCenter
                    name: "spaceship"
                    size: 16
                    color: Theme.label
                    rotation: entry.fleet.returning ? -90 : 90
                }
            }
        }
        Row {
            id: way
            spacing: 6
            readonly property real room: (texts.width - arrow.width - 2 * spacing) / 2
            Place { id: from; world: entry.fleet.from; room: way.room }
            Icon {
                id: arrow
                anchors.verticalCenter: parent.verticalCenter
                glyph: entry.fleet.returning ? Glyphs.back : Glyphs.forward
                size: 9
            }
            Place { id: to; world: entry.fleet.to; room: way.room }
        }
    }
    VerticalFlyOut {
        id: actions
        anchors {
            left: parent.left
            right: parent.right
            top: head.bottom
            leftMargin: entry.edge
            rightMargin: entry.edge
        }
        shown: entry.open && entry.acts
        onOpeningChanged: entry.KeepInSight()

        FleetButtons { width: parent.width; entry: entry }
    }
    Rectangle {
        anchors {
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            leftMargin: entry.edge
            rightMargin: entry.edge
        }
        height: 1
        color: Theme.hairline
    }
}
