import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Home
import Zorna.Images
import Zorna.Kit

// The planet and its moon in space. The one that the player looks at is the large one; a press on the other swaps them.
PlanetViewBase {
    id: hero

    // The size in which the planet is drawn once: the largest room that there can be.
    property real size: 380
    // The height that is free around the planet.
    property real room: height
    readonly property bool isAtMoon: isMoonSelected

    planetButton: planet
    moonButton: moon
    wreckFieldButton: wreck
    onIsAtMoonChanged: PutCurrentFirst()

    component Body: Pressable {
        id: body
        property worldFace world
        property bool isHere: false
        property bool isLoading: false
        property real part: 1

        width: hero.size * part
        height: width
        z: isHere ? 0 : 1
        // Of planet and moon, only the smaller picture can be pressed.
        interactable: !isHere
        reasonKey: ""
        activeFocusOnTab: !isHere
        Accessible.name: [world.name, world.marks].filter(Boolean).join(", ")
        Accessible.checkable: true
        Accessible.checked: isHere

        Rectangle {
            anchors { fill: parent; margins: body.width * 0.04 }
            visible: body.activeFocus
            radius: width / 2
            color: "transparent"
            border { width: 2; color: Theme.chosen }
        }
        WorldPicture {
            anchors.centerIn: parent
            world: body.world
            size: body.width
            scale: body.pressed ? 0.95 : 1
            opacity: body.isLoading ? 0.4 : 1
            Behavior on scale { NumberAnimation { duration: Theme.quick } }
            Behavior on opacity { NumberAnimation { duration: Theme.calm } }
        }
        Loader {
            anchors.centerIn: parent
            active: body.isLoading
            sourceComponent: BusyDots { color: Theme.chosen }
        }
    }

    Item {
        id: stage
        anchors.centerIn: parent
        width: hero.size
        height: hero.size
        scale: Math.max(0, Math.min(1, hero.room / height))
        visible: hero.room > Theme.touch

        Body {
            id: planet
            world: hero.planet
            isHere: !hero.isAtMoon
            isLoading: hero.isPlanetLoading
            part: isHere ? 1 : 0.3
            x: isHere ? 0 : hero.size * 0.7
            y: isHere ? 0 : hero.size * 0.02
        }
        Body {
            id: moon
            visible: hero.hasMoon
            world: hero.moon
            isHere: hero.isAtMoon
            isLoading: hero.isMoonLoading
            part: isHere ? 0.9 : 0.2
            x: isHere ? hero.size * 0.02 : hero.size * 0.77
            y: isHere ? hero.size * 0.08 : hero.size * 0.03
        }
    }
    WorldPill {
        id: wreck
        anchors { left: parent.left; leftMargin: Theme.medium; bottom: parent.bottom; bottomMargin: Theme.small }
        visible: hero.hasWreckField && hero.room > 150
        // The "…" of the screen stands beside it.
        room: hero.width - 2 * Theme.medium - Theme.small - Theme.touch
        sprite: "fleet_to_debris"
        textKey: "HomeWorld.WreckField"
        counting: hero.isBurningUp
        end: hero.burnUp
    }
    JumpGateEntry {
        id: gate
        anchors { right: parent.right; rightMargin: Theme.large + Theme.touch + Theme.small; bottom: wreck.bottom }
        width: jump.width
        height: jump.height
        button: jump

        WorldPill {
            id: jump
            visible: gate.isThere && hero.isAtMoon && hero.room > 150
            sprite: "jumpgate"
            textKey: "HomeWorld.JumpGate"
            interactable: !gate.isCoolingDown
            reasonKey: "JumpGate.CoolingDown"
            counting: gate.isCoolingDown
            end: gate.cooldown
        }
    }
}
