import QtQuick
import Zorna.Cells
import Zorna.Home
import Zorna.Kit
import Zorna.Layouts
import Zorna.Lists
import Zorna.Widgets

// Facts, and below them tiles. While the player arranges them, the facts become rows to drag.
PlanetInfoComponentBase {
    id: widgets

    // In low windows the four free places would leave no room for the buttons in front of the planet. The menu has the
    // choice of widgets, too.
    property bool isTight: false

    implicitHeight: all.height
    layout: rows

    Column {
        id: all
        width: parent.width
        spacing: Theme.medium

        // All facts are written in one size.
        UnifiedTextGroup {
            width: parent.width
            height: facts.height
            visible: !widgets.configurationMode && widgets.fullWidgets.length > 0

            Grid {
                id: facts
                // The first column is wider, as the first fact has the longest text.
                readonly property var cells: [0.56, 0.44]
                width: parent.width
                columns: 2
                columnSpacing: Theme.medium
                // The rows overlap a little, as a finger needs more height to press than a line has.
                rowSpacing: -Theme.medium

                Repeater {
                    model: widgets.fullWidgets
                    Pressable {
                        id: press
                        width: (facts.width - facts.columnSpacing) * facts.cells[index % 2]
                        height: Math.max(Theme.touch, fact.height)
                        interactable: modelData.hasAction
                        reasonKey: ""
                        activeFocusOnTab: interactable
                        nameKey: modelData.nameKey
                        Accessible.name: name + " " + fact.text
                        onClicked: widgets.OnWidgetClicked(modelData)

                        Fact {
                            id: fact
                            anchors.verticalCenter: parent.verticalCenter
                            width: parent.width
                            sprite: modelData.sprite
                            text: modelData.text
                            label { fontSizeMode: Text.HorizontalFit; minimumPixelSize: 10 }
                            opacity: press.pressed ? 0.6 : 1
                        }
                        FocusRing {
                            anchors { leftMargin: -Theme.small; topMargin: Theme.tiny; bottomMargin: Theme.tiny }
                        }
                    }
                }
            }
        }
        FlowLayoutGroup {
            id: rows
            width: parent.width
            height: visible ? implicitHeight : 0
            visible: widgets.configurationMode
            spacingY: Theme.small

            Repeater {
                model: widgets.configurationMode ? widgets.fullWidgets : []
                VerticalDraggable {
                    width: rows.width
                    name: line.name
                    Pressable {
                        id: line
                        anchors { left: parent.left; right: remove.left; top: parent.top; bottom: parent.bottom }
                        nameKey: modelData.nameKey
                        Accessible.name: line.name + " " + name.text
                        onClicked: widgets.OnWidgetClicked(modelData)

                        PressableFace {}
                        Fact {
                            id: name
                            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter }
                            sprite: modelData.sprite
                            text: modelData.text
                            color: Theme.heading
                        }
                    }
                    IconButton {
                        id: remove
                        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                        width: 48
                        glyph: Glyphs.close
                        glyphSize: Theme.textSize
                        color: Theme.hostileText
                        background: "transparent"
                        nameKey: "Widgets.Remove"
                        Accessible.name: remove.name + ", " + line.name
                        onClicked: widgets.OnWidgetRemoveClicked(modelData)
                    }
                }
            }
        }
        Row {
            id: tiles
            readonly property real cell: (width - 3 * spacing) / 4
            visible: !widgets.isTight || widgets.compactWidgets.length > 0
            width: parent.width
            spacing: Theme.small
            topPadding: widgets.configurationMode && widgets.compactWidgets.length > 0 ? Theme.medium : 0

            Repeater {
                model: widgets.compactWidgets
                WidgetTile {
                    width: tiles.cell
                    widget: modelData
                    arranging: widgets.configurationMode
                    onClicked: widgets.OnWidgetClicked(modelData)
                    onRemoved: widgets.OnWidgetRemoveClicked(modelData)
                }
            }
            // Each free place leads to more widgets.
            Repeater {
                model: 4 - widgets.compactWidgets.length
                AddWidget {
                    width: tiles.cell
                    Accessible.ignored: index > 0
                    onClicked: widgets.DisplayWidgetSelectorModal()
                }
            }
        }
    }
}
