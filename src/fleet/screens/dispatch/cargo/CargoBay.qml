import QtQuick
import Zorna.Cells
import Zorna.Dispatch
import Zorna.Images
import Zorna.Kit
import Zorna.Layouts
import Zorna.Lists
import Zorna.Marks
import Zorna.Scrolling

// How full the fleet is; unfolded, what it takes along.
CargoBayBase {
    id: bay

    // How much height the cargo bay may take.
    property real room: 600
    // The introduction asks the player to load something.
    readonly property alias isAsked: way.marks
    signal toggled

    implicitHeight: column.height
    title: load
    loadAllButton: all
    loadAllText: allText
    resources: stock
    cargoShips: ships
    priorities: order
    resource: AmountRow {
        id: row
        width: stock.width
        numberWidth: 116 * Theme.textScale
        Pressable {
            width: most.width + 2 * Theme.small
            height: Theme.touch
            Accessible.name: most.text + " " + row.unit.name
            onClicked: row.ChooseAll()
            Label {
                id: most
                anchors.centerIn: parent
                textKey: "FleetBriefing.MaxButtonText"
                color: Theme.chosen
                font.weight: Font.DemiBold
                lineHeight: 1
                wrapMode: Text.NoWrap
            }
            FocusRing {}
        }
    }
    cargoShip: AmountRow { width: ships.width; numberWidth: 116 * Theme.textScale }

    Column {
        id: column
        width: parent.width
        spacing: Theme.medium

        Item {
            id: head
            width: parent.width
            height: Math.max(Theme.touch, names.height)

            Pressable {
                anchors { left: parent.left; right: all.left; top: parent.top; bottom: parent.bottom }
                Accessible.name: name.text + " " + load.text
                onClicked: bay.toggled()
                FocusRing {}
                Sprite {
                    id: crate
                    anchors.verticalCenter: parent.verticalCenter
                    name: "Transport-icon_flat"
                    size: 26
                    color: Theme.label
                }
                Column {
                    id: names
                    anchors {
                        left: crate.right
                        leftMargin: Theme.medium
                        right: parent.right
                        rightMargin: Theme.small
                        verticalCenter: parent.verticalCenter
                    }
                    spacing: 5
                    WholeText {
                        id: name
                        width: parent.width
                        textKey: "FleetBriefing.Cargo"
                        color: Theme.heading
                        font.weight: Font.DemiBold
                    }
                    WholeText {
                        id: load
                        width: parent.width
                        color: Theme.label
                        font.family: Theme.figuresFamily
                        size: Theme.detailSize
                        minimumPixelSize: 10
                    }
                }
            }
            Pressable {
                id: all
                anchors { right: more.left; rightMargin: Theme.tiny }
                width: allText.width + 2 * Theme.small
                height: parent.height
                Accessible.name: allText.text
                Label {
                    id: allText
                    anchors.centerIn: parent
                    // On narrow phones two short lines leave the load its room.
                    width: Math.ceil(bay.width < 330 * Theme.textScale
                        ? Math.max(word.width * font.pixelSize, whole.advanceWidth * 0.6) : whole.advanceWidth) + 1
                    horizontalAlignment: Text.AlignHCenter
                    color: Theme.chosen
                    font.weight: Font.DemiBold
                    lineHeight: 1
                    wrapMode: Text.WordWrap
                    WidestWord { id: word; text: allText.text; font: allText.font }
                    TextMetrics { id: whole; text: allText.text; font: allText.font }
                }
                FocusRing {}
                ActionHighlighter { id: way; flights: true; cargo: true; active: bay.isForgotten }
            }
            IconButton {
                id: more
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                glyph: bay.open ? Glyphs.down : Glyphs.up
                color: Theme.label
                nameKey: bay.open ? "FleetBriefing.CloseCargo" : "FleetBriefing.OpenCargo"
                onClicked: bay.toggled()
            }
        }
        VerticalFlyOut {
            width: parent.width
            shown: bay.open
            spacing: Theme.medium

            Rectangle {
                width: parent.width
                height: 4
                radius: 2
                color: Theme.hairline
                Rectangle { width: parent.width * Math.min(1, bay.share); height: 4; radius: 2; color: Theme.chosen }
            }
            BoundedScrollRect {
                id: scroll
                // The scroll bar stands beside the numbers.
                x: -Theme.large
                width: parent.width + 2 * Theme.large
                height: Math.min(rows.height, Math.max(120, bay.room - head.height - 3 * Theme.medium))
                clip: true
                ScrollBar {}
                content: Column {
                    id: rows
                    width: scroll.width
                    leftPadding: Theme.large
                    rightPadding: Theme.large
                    spacing: Theme.medium

                    readonly property real inner: width - 2 * Theme.large

                    Column { id: stock; width: rows.inner }
                    Column { id: ships; width: rows.inner; visible: bay.hasCargoShips }
                    Item {
                        width: rows.inner
                        height: order.height
                        visible: bay.loot.length > 0

                        Label {
                            id: first
                            anchors { left: parent.left; verticalCenter: parent.verticalCenter }
                            width: Math.min(implicitWidth, parent.width * 0.3)
                            textKey: "FleetBriefing.LootFirst"
                            lineHeight: 1.1
                        }
                        FlowLayoutGroup {
                            id: order
                            anchors { left: first.right; leftMargin: Theme.large; right: parent.right }
                            height: implicitHeight
                            spacingX: 6

                            Repeater {
                                model: bay.loot
                                Item {
                                    width: Math.floor((order.width - 6 * (bay.loot.length - 1)) / bay.loot.length)
                                    height: Theme.touch

                                    Rectangle {
                                        anchors.fill: parent
                                        radius: Theme.medium
                                        color: grip.dragging ? Theme.chosenFace : Theme.raised
                                        border { width: grip.activeFocus ? 2 : 0; color: Theme.chosen }
                                    }
                                    Figure {
                                        anchors {
                                            left: parent.left
                                            leftMargin: Theme.small
                                            verticalCenter: parent.verticalCenter
                                        }
                                        text: index + 1
                                        color: Theme.heading
                                        font.weight: Font.DemiBold
                                    }
                                    Sprite {
                                        anchors {
                                            right: parent.right
                                            rightMargin: Theme.medium
                                            verticalCenter: parent.verticalCenter
                                        }
                                        name: modelData.sprite
                                        size: 20
                                    }
                                    Draggable {
                                        id: grip
                                        anchors.fill: parent
                                        horizontal: true
                                        vertical: false
                                        Accessible.name: modelData.name + " " + (index + 1)
                                    }
                                }
                            }
                        }
                    }
                }
            }
        }
    }
}
