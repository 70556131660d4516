import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Motion
import Zorna.Movements

// A fleet under way: what it does, where it is between its two ends, when it arrives. A tap unfolds what it carries and
// what the player may do with it; a tap on a time shows all times of day, or again what is left.
SendFleetEntryBase {
    id: entry

    // That of the unfolded row: the player deals with one fleet at a time.
    property int missionAtHand: 0
    readonly property color tone: Theme[fleet.tone]

    implicitHeight: body.height + 2 * Theme.medium + 2
    height: implicitHeight

    component Times: Pressable {
        // What happens then, for screen readers.
        property string what
        property alias text: label.text
        property alias color: label.color
        readonly property alias label: label
        implicitWidth: label.implicitWidth
        implicitHeight: Math.max(Theme.touch, label.implicitHeight)
        // A press only shows the other kind of time.
        Accessible.role: Accessible.StaticText
        Accessible.name: what + " " + text
        onClicked: entry.ToggleTimes()
        Figure {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            horizontalAlignment: Text.AlignRight
            verticalAlignment: Text.AlignVCenter
            color: Theme.heading
            font.weight: Font.DemiBold
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 10
            // In narrow windows, the time stands below the date.
            wrapMode: Text.WordWrap
            maximumLineCount: 2
            elide: Text.ElideNone
            Accessible.ignored: true
        }
    }
    component Goods: Flow {
        property alias title: total.text
        property alias goods: each.model
        width: parent.width
        visible: each.count > 0
        spacing: Theme.large
        Figure {
            id: total
            height: Math.max(20, implicitHeight)
            verticalAlignment: Text.AlignVCenter
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
        Repeater {
            id: each
            Fact {
                height: total.height
                sprite: modelData.sprite
                text: modelData.amountText
                Accessible.role: Accessible.StaticText
                Accessible.name: modelData.name + " " + modelData.amountText
            }
        }
    }

    Rectangle {
        anchors.fill: parent
        radius: Theme.cardRadius
        border {
            width: head.activeFocus ? 2 : 1
            color: head.activeFocus ? Theme.chosen : entry.fleet.hostile ? Theme.destructiveEdge : entry.open
                ? Theme.grip : Theme.hairline
        }
        gradient: Gradient {
            GradientStop { position: 0; color: entry.fleet.hostile ? Theme.destructiveFace : Theme.raised }
            GradientStop { position: 1; color: Theme.surface }
        }
    }
    Pressable {
        id: head
        width: parent.width
        height: ends.height + way.height + Theme.small + 2 * Theme.medium
        Accessible.name: [entry.fleet.words, entry.fleet.stay].filter(Boolean).join(", ") + " " + entry.arrival + ", "
            + left.place + ", " + right.place
        Accessible.checkable: true
        Accessible.checked: entry.open
        onClicked: entry.Toggle()

        ActionHighlighter {
            actions: ["recall_fleet"]
            mission: entry.fleet.mission
            missionAtHand: entry.missionAtHand
            active: entry.fleet.canRecall && !entry.open
        }
    }
    Column {
        id: body
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.medium + 1 }
        spacing: Theme.small

        Item {
            id: way
            width: parent.width
            height: Math.max(Theme.touch, mission.height + Theme.huge)

            World {
                id: from
                anchors.verticalCenter: parent.verticalCenter
                size: Theme.touch - Theme.tiny
                world: entry.fleet.from
                chosen: entry.fleet.returning
                ring: entry.tone
            }
            World {
                id: to
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                size: from.size
                world: entry.fleet.to
                chosen: !entry.fleet.returning
                ring: entry.tone
            }
            Item {
                anchors {
                    left: from.right
                    right: to.left
                    leftMargin: Theme.large
                    rightMargin: Theme.large
                    top: parent.top
                    bottom: parent.bottom
                }

                Sprite {
                    id: sign
                    name: entry.fleet.sprite
                    size: 18
                    color: entry.tone
                    y: 2
                    ImageColorTween {
                        readonly property ListView list: entry.ListView.view
                        visible: entry.fleet.hostile && list && entry.y + entry.height > list.contentY
                            && entry.y < list.contentY + list.height
                        color1: entry.tone
                        color2: Theme.heading
                    }
                }
                Figure {
                    id: mission
                    anchors {
                        left: sign.right
                        leftMargin: 6
                        right: time.left
                        rightMargin: Theme.small
                        verticalCenter: sign.verticalCenter
                    }
                    textKey: entry.fleet.missionKey
                    color: Theme.heading
                    font { family: Theme.fontFamily; weight: Font.DemiBold }
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: 11
                    Accessible.ignored: true
                }
                Times {
                    id: time
                    anchors { right: parent.right; verticalCenter: sign.verticalCenter }
                    width: Math.min(implicitWidth, parent.width * 0.62)
                    what: entry.fleet.stay || (entry.fleet.returning ? entry.fleet.from : entry.fleet.to).name
                    text: entry.arrival
                    color: entry.tone
                }
                Rectangle {
                    id: track
                    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; bottomMargin: 9 }
                    height: 3
                    radius: 2
                    color: Theme.hairline

                    Rectangle {
                        x: entry.fleet.returning ? ship.middle : 0
                        width: entry.fleet.returning ? parent.width - ship.middle : ship.middle
                        height: parent.height
                        radius: 2
                        gradient: Gradient {
                            orientation: Gradient.Horizontal
                            GradientStop { position: entry.fleet.returning ? 1 : 0; color: Qt.alpha(entry.tone, 0.15) }
                            GradientStop { position: entry.fleet.returning ? 0 : 1; color: entry.tone }
                        }
                    }
                }
                Sprite {
                    id: ship
                    property real middle: track.width * entry.place
                    Behavior on middle { enabled: entry.quick && !Theme.lessMotion; NumberAnimation { duration: 1000 } }
                    x: middle - width / 2
                    anchors.verticalCenter: track.verticalCenter
                    name: "spaceship"
                    size: 20
                    color: Theme.heading
                    rotation: entry.fleet.returning ? -90 : 90
                    Behavior on rotation { NumberAnimation { duration: Theme.calm } }
                }
            }
        }
        // Where both ends do not fit into a line, the coordinates go below the names.
        Item {
            id: ends
            readonly property string gap: wide.implicitWidth + Theme.large > width ? "\n" : " "
            width: parent.width
            height: Math.max(left.height, right.height)

            // While the row is unfolded, both ends lead into the galaxy.
            component End: Figure {
                id: end
                property worldFace world
                readonly property string place: world.name + " " + world.place
                width: (parent.width - Theme.medium) / 2
                text: world.name + ends.gap + world.place
                color: entry.open ? Theme.chosen : Theme.label
                font.pixelSize: Theme.detailSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                lineHeight: 1.2
                Accessible.ignored: true
                Loader {
                    anchors { fill: parent; topMargin: -Theme.small; bottomMargin: -Theme.small }
                    active: entry.open && end.world.place
                    sourceComponent: CoordinatesLinkBase {
                        place: end.world.place
                        Accessible.role: Accessible.Link
                        Accessible.name: end.place
                        FocusRing {}
                    }
                }
            }
            Figure {
                id: wide
                visible: false
                text: [entry.fleet.from.name, entry.fleet.from.place, entry.fleet.to.name,
                    entry.fleet.to.place].join(" ")
                font.pixelSize: Theme.detailSize
            }
            End { id: left; world: entry.fleet.from }
            End { id: right; anchors.right: parent.right; horizontalAlignment: Text.AlignRight; world: entry.fleet.to }
        }
        Figure {
            visible: text
            width: parent.width
            text: entry.fleet.player
            color: entry.tone
            font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
        }
        VerticalFlyOut {
            width: parent.width
            shown: entry.open
            spacing: Theme.medium
            onOpeningChanged: entry.KeepInSight()

            // The buttons come first: a half open sheet has room for them, but not always for all that follows.
            FleetButtons { width: parent.width; entry: entry }
            Item {
                width: parent.width
                height: home.height + Theme.small
                visible: entry.homecoming
                Label {
                    id: back
                    anchors {
                        left: parent.left
                        right: home.left
                        rightMargin: Theme.small
                        verticalCenter: home.verticalCenter
                    }
                    textKey: "Fleets.BackAt"
                    parameters: [entry.fleet.from.name]
                    lineHeight: 1
                    wrapMode: Text.NoWrap
                    elide: Text.ElideRight
                    Accessible.ignored: true
                }
                Times {
                    id: home
                    anchors { right: parent.right; bottom: parent.bottom }
                    what: back.text
                    text: entry.homecoming
                }
            }
            Goods { title: entry.fleet.cargoTitle; goods: entry.fleet.cargo }
            Goods { title: entry.fleet.shipsTitle; goods: entry.fleet.ships }
        }
    }
}
