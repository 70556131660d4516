import QtQuick
import Zorna.Dispatch
import Zorna.Fleets
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Movements
import Zorna.Scrolling

// The ships with their tools above them, and in the dock where they go.
FleetSelectionBase {
    id: step

    readonly property alias fleetSlots: slots
    // A phone on its side has the dock beside the rest.
    readonly property bool isWide: Theme.isOnItsSide(step)
    readonly property real pageWidth: isWide ? Math.round(width * 0.52) : width
    readonly property real edge: Theme.edgeOfRows(step, pageWidth)

    hasRoom: height > (isWide ? 235 * Theme.textScale : 1.2 * Theme.lowWindow)
    ships: ships
    target: target
    navigationHubButton: more
    scroll: scroll
    error: problem
    summary: summary
    next: next

    BoundedScrollRect {
        id: scroll
        width: step.pageWidth
        height: parent.height - (step.isWide ? 0 : dock.space)
        clip: true
        ScrollBar {}
        content: Item {
            width: scroll.width
            height: rows.height + Theme.large

            Column {
                id: rows
                x: step.edge
                width: parent.width - 2 * x
                spacing: Theme.small
                enabled: !step.isLeaving
                opacity: step.isLeaving ? 0.4 : 1
                Behavior on opacity { NumberAnimation { duration: Theme.quick } }

                FleetsAndExpeditionsHeader { id: slots; width: parent.width }
                Item {
                    width: parent.width
                    height: Math.max(presets.height, all.height)
                    FleetPresets {
                        id: presets
                        anchors { left: parent.left; right: all.left; rightMargin: Theme.small }
                    }
                    TextButton {
                        id: all
                        anchors.right: parent.right
                        width: Math.max(64, Math.min(implicitWidth - Theme.large, parent.width / 3))
                        height: Math.max(48, presets.implicitHeight)
                        textKey: ships.allChosen ? "FleetShipSelection.None" : "FleetShipSelection.All"
                    }
                }
                Ships { id: ships; width: parent.width; presets: presets; toggle: all }
            }
        }
    }
    Dock {
        id: dock
        anchors.leftMargin: step.isWide ? step.pageWidth : 0
        spacing: Theme.large

        Item {
            width: parent.width
            height: Math.max(target.height, more.height)

            TargetLine {
                id: target
                anchors {
                    left: parent.left
                    right: more.left
                    rightMargin: Theme.small
                    verticalCenter: parent.verticalCenter
                }

                Label {
                    id: summary
                    width: parent.width
                    visible: !step.hasError
                    color: Theme.label
                    font { pixelSize: Theme.detailSize; family: Theme.figuresFamily }
                    lineHeight: 1.1
                }
                Row {
                    width: parent.width
                    visible: step.hasError
                    spacing: 6
                    Icon { id: sign; y: 1; glyph: Glyphs.warning; size: Theme.labelSize; color: Theme.warning }
                    Label {
                        id: problem
                        width: parent.width - sign.width - parent.spacing
                        color: Theme.warning
                        font.pixelSize: Theme.detailSize
                        lineHeight: 1.1
                    }
                }
            }
            IconButton {
                id: more
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                glyph: step.isHubOpen ? Glyphs.down : Glyphs.up
                color: Theme.label
                nameKey: step.isHubOpen ? "FleetShipSelection.CloseHub" : "FleetShipSelection.OpenHub"
            }
        }
        VerticalFlyOut { width: parent.width; shown: step.isHubOpen; Hub { width: parent.width } }
        TextButton {
            id: next
            width: parent.width
            role: step.hasError ? TextButton.Role.Plain : TextButton.Role.Main
            busy: step.isWaiting
            textKey: "FleetShipSelection.Next"
            reasonKey: "FleetPresets.Create.NoShipsSelected"
            ActionHighlighter { flights: true; active: !step.hasError }
        }
    }
}
