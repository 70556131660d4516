import QtQuick
import Zorna.Cells
import Zorna.Home
import Zorna.Images
import Zorna.Kit
import Zorna.Layouts
import Zorna.Marks

// A planet with its moon: in a grid below its picture, in a list beside it. While the planets are sorted, a finger
// takes it anywhere.
PlanetItemBase {
    id: item

    property bool inLine: false
    property bool sorting: false
    readonly property real pictureSize: inLine ? 52 : 92

    planetButton: planetButton
    moonButton: moonButton
    wreckFieldButton: wreck
    implicitHeight: inLine ? Math.max(62, texts.height + Theme.medium) : texts.y + texts.height + Theme.medium
    Behavior on y {
        enabled: item.sorting && !grip.dragging
        NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic }
    }

    Rectangle {
        anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small; topMargin: 1; bottomMargin: 1 }
        visible: grip.dragging || (item.inLine && (item.isPlanetSelected || item.isMoonSelected))
        radius: Theme.controlRadius
        color: grip.dragging ? Theme.raised : Theme.chosenFace
        border { width: grip.dragging ? 2 : 0; color: Theme.chosen }
    }
    Pressable {
        id: planetButton
        anchors.fill: parent
        interactable: !item.sorting
        reasonKey: "Reason.Arranging"
        Accessible.name: [item.planet.name + " " + item.planet.place, item.planet.marks].filter(Boolean).join(", ")
        Accessible.checkable: true
        Accessible.checked: item.isPlanetSelected
        Accessible.ignored: item.sorting

        PressableFace { anchors { leftMargin: Theme.small; rightMargin: Theme.small; topMargin: 1; bottomMargin: 1 } }
        World {
            id: picture
            x: item.inLine ? Theme.large : (parent.width - width) / 2
            y: item.inLine ? (parent.height - height) / 2 : Theme.small
            world: item.planet
            size: item.pictureSize
            chosen: item.isPlanetSelected
            waiting: item.isPlanetLoading

            SwitchPlanetHighlighter { planet: item.planetId }
        }
        Column {
            id: texts
            x: item.inLine ? picture.x + picture.width + Theme.medium : 0
            y: item.inLine ? (parent.height - height) / 2 : picture.y + picture.height + Theme.medium
            width: item.inLine ? (wreck.visible ? wreck.x : moonButton.x) - x - Theme.small : parent.width
            spacing: item.inLine ? 6 : 5

            NameText {
                width: parent.width
                room: parent.width
                line: item.inLine ? moonButton.x - texts.x : 1.5 * room
                mayWrap: item.inLine
                horizontalAlignment: item.inLine ? Text.AlignLeft : Text.AlignHCenter
                text: item.planet.name
                color: item.isPlanetSelected && !item.inLine ? Theme.chosen : Theme.heading
            }
            Figure {
                width: parent.width
                horizontalAlignment: item.inLine ? Text.AlignLeft : Text.AlignHCenter
                text: item.planet.place
                color: item.isPlanetSelected && item.inLine ? Theme.text : Theme.label
                font.pixelSize: Theme.detailSize
            }
        }
    }
    Pressable {
        id: moonButton
        x: item.inLine ? item.width - width - Theme.large : picture.x + picture.width - width * 0.62
        y: item.inLine ? (item.height - height) / 2 : picture.y - width * 0.2
        width: Theme.touch
        height: Theme.touch
        visible: item.hasMoon && !(item.inLine && item.sorting)
        interactable: !item.sorting
        reasonKey: "Reason.Arranging"
        Accessible.name: [item.moon.name + " " + item.moon.place, item.moon.marks].filter(Boolean).join(", ")
        Accessible.checkable: true
        Accessible.checked: item.isMoonSelected

        World {
            anchors.centerIn: parent
            world: item.moon
            size: item.inLine ? 40 : 30
            chosen: item.isMoonSelected || moonButton.activeFocus
            waiting: item.isMoonLoading
            scale: moonButton.pressed ? 0.9 : 1
        }
    }
    Pressable {
        id: wreck
        x: item.inLine ? moonButton.x - width - Theme.tiny : picture.x - width * 0.35
        y: item.inLine ? (item.height - height) / 2 : picture.y - Theme.tiny
        width: Theme.touch
        height: Theme.touch
        visible: item.hasWreckField && !item.sorting
        nameKey: "HomeWorld.WreckField"
        Accessible.name: name + ", " + item.planet.name

        Rectangle {
            anchors { fill: parent; margins: Theme.tiny }
            radius: height / 2
            color: wreck.interactable ? Theme.plainFace : Theme.surface
            border { width: wreck.activeFocus ? 2 : 1; color: wreck.activeFocus ? Theme.chosen : Theme.surface }
        }
        Sprite {
            anchors.centerIn: parent
            name: "fleet_to_debris"
            size: 20
            color: wreck.interactable ? Theme.chosen : Theme.label
        }
    }
    Draggable {
        id: grip
        anchors.fill: parent
        horizontal: !item.inLine
        visible: item.sorting
        name: item.planet.name
        Accessible.name: move.text + " " + item.planet.name

        Label { id: move; visible: false; textKey: "List.Move" }
        Rectangle {
            anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small; topMargin: 1; bottomMargin: 1 }
            radius: Theme.controlRadius
            color: "transparent"
            border { width: grip.activeFocus ? 2 : 1; color: grip.activeFocus ? Theme.chosen : Theme.hairline }
        }
        Icon {
            x: parent.width - width - (item.inLine ? Theme.huge : Theme.small)
            y: item.inLine ? (parent.height - height) / 2 : Theme.small
            glyph: Glyphs.drag
            size: Theme.textSize
            color: grip.dragging ? Theme.chosen : Theme.label
        }
    }
}
