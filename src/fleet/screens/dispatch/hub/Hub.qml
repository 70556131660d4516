import QtQuick
import Zorna.Cells
import Zorna.Choices
import Zorna.Dispatch
import Zorna.Kit
import Zorna.Scrolling

// The quick ways to a target: own worlds and unions; and when the ships at home flee.
HubBase {
    id: hub

    implicitHeight: column.height

    Column {
        id: column
        width: parent.width
        spacing: Theme.large

        ShortcutsBase {
            id: shortcuts
            width: parent.width
            height: visible ? scroll.height : 0
            visible: hub.hasShortcuts

            // The row reaches over the margins of the dock.
            BoundedScrollRect {
                id: scroll
                x: -Theme.large
                width: parent.width + 2 * Theme.large
                height: row.height
                vertical: false
                clip: true
                content: Row {
                    id: row
                    leftPadding: Theme.tiny
                    rightPadding: Theme.large
                    Repeater {
                        model: shortcuts.worlds
                        OwnWorld { size: 52; world: modelData; chosen: index === shortcuts.chosen; onClicked: shortcuts.Choose(index) }
                    }
                }
            }
        }
        Row {
            id: choices

            readonly property real part: hub.hasUnions && hub.hasTacticalRetreat ? (width - spacing) / 2 : width

            width: parent.width
            visible: hub.hasUnions || hub.hasTacticalRetreat
            spacing: Theme.medium

            UnionChoiceBase {
                width: choices.part
                height: union.height
                visible: hub.hasUnions
                dropdown: union
                DataDropdown { id: union; width: parent.width; headlineKey: "Fleets.Union" }
            }
            TacticalRetreatBase {
                width: choices.part
                height: retreat.height
                visible: hub.hasTacticalRetreat
                dropdown: retreat
                DataDropdown { id: retreat; width: parent.width }
            }
        }
    }
}
