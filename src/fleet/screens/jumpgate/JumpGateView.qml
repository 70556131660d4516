import QtQuick
import Zorna.Cells
import Zorna.Dispatch
import Zorna.Fleets
import Zorna.JumpGate
import Zorna.Kit
import Zorna.Lists
import Zorna.Movements
import Zorna.Scrolling

// The ships on the moon, and in the dock the moons to which they can jump.
JumpGatePanel {
    id: view

    // A phone on its side has the dock beside the ships.
    readonly property bool isWide: Theme.isOnItsSide(view)
    readonly property real pageWidth: isWide ? Math.round(width * 0.52) : width
    readonly property real edge: Theme.edgeOfRows(view, pageWidth)
    // In a narrow window, the name of a preset needs the room of the switch.
    readonly property bool isNarrow: pageWidth < 340 * Theme.textScale

    scroll: scroll
    jumpButton: jump

    BoundedScrollRect {
        id: scroll
        width: view.pageWidth
        height: parent.height - (view.isWide ? 0 : dock.space)
        visible: !view.isCoolingDown
        clip: true
        ScrollBar {}
        content: Item {
            width: scroll.width
            height: rows.height + Theme.large

            Column {
                id: rows
                x: view.edge
                width: parent.width - 2 * x
                topPadding: Theme.small
                spacing: Theme.small

                Item {
                    id: heading
                    width: parent.width
                    height: Theme.touch
                    visible: view.isNarrow
                    Caption { anchors.verticalCenter: parent.verticalCenter; textKey: "Technology.Ship" }
                }
                Item {
                    id: tools
                    width: parent.width
                    height: Math.max(presets.height, all.height)
                    FleetPresets {
                        id: presets
                        anchors { left: parent.left; right: all.left; rightMargin: Theme.small }
                    }
                    TextButton {
                        id: all
                        anchors {
                            right: parent.right
                            rightMargin: view.isNarrow ? 0 : kind.width + Theme.small - Theme.medium
                        }
                        width: Math.max(64, Math.min(implicitWidth - Theme.large, parent.width / 3))
                        height: Math.max(48, presets.implicitHeight)
                        textKey: ships.allChosen ? "FleetShipSelection.None" : "FleetShipSelection.All"
                    }
                    ViewToggle {
                        id: kind
                        parent: view.isNarrow ? heading : tools
                        anchors {
                            right: parent.right
                            rightMargin: -Theme.medium
                            verticalCenter: parent.verticalCenter
                        }
                        inGrid: view.inGrid
                        onClicked: view.ToggleView()
                    }
                }
                Ships { id: ships; width: parent.width; presets: presets; toggle: all }
            }
        }
    }
    Dock {
        id: dock
        anchors.leftMargin: view.isWide ? view.pageWidth : 0
        visible: !view.isCoolingDown
        spacing: Theme.large

        BoundedScrollRect {
            id: moons
            x: -Theme.large
            width: parent.width + 2 * Theme.large
            height: row.height
            horizontal: true
            vertical: false
            clip: true
            content: Row {
                id: row
                leftPadding: Theme.tiny
                rightPadding: Theme.large
                Repeater {
                    model: view.targets
                    OwnWorld {
                        size: 52
                        world: modelData
                        chosen: index === view.chosen
                        onClicked: view.Choose(index)
                    }
                }
            }
        }
        WaitableButton { id: jump; width: parent.width; reasonKey: "Reason.ChooseGate"; onClicked: view.Jump() }
    }
    Loader {
        anchors.fill: parent
        active: view.isCoolingDown
        sourceComponent: CooldownTimerComponent { moon: view.moon; end: view.cooldown; onClosed: view.GoBack() }
    }
}
