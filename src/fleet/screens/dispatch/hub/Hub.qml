import QtQuick
import Zorna.Choices
import Zorna.Dispatch
import Zorna.Kit

// The quick ways to a target: own worlds and unions; and when the ships at home flee.
HubBase {
    id: hub

    implicitHeight: column.height

    Column {
        id: column
        width: parent.width
        spacing: Theme.large

        // The row reaches over the margins of the dock.
        Shortcuts { width: parent.width; reach: Theme.large; visible: hub.hasShortcuts }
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
