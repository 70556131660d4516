import QtQuick
import Zorna.Kit
import Zorna.Lists

// The categories of a list as chips, one of which holds. `search` is the screen's search box, if it has one.
FilterGroupBase {
    id: filters

    // The distance to the edge of the page, which on tablets is not that of the screen.
    property real margin: Theme.large
    readonly property real beside: Math.max(0, margin - Theme.large)

    implicitWidth: 320
    implicitHeight: row.implicitHeight
    visible: choices.length > 1

    // A choice without a button leaves all of them off.
    ToggleGroup { id: oneOf; allowSwitchOff: !filters.choices.map(choice => choice.id).includes(filters.chosen) }
    ChipRow {
        id: row
        anchors { fill: parent; leftMargin: filters.beside; rightMargin: filters.beside }
        margin: filters.margin - filters.beside

        Repeater {
            model: filters.choices

            Chip {
                id: chip
                group: oneOf
                text: modelData.text
                // The first choice has no mark, as it lets everything through.
                mark: index > 0 ? modelData.color : "transparent"
                isOn: filters.chosen === modelData.id
                onIsOnChanged: if (isOn) Qt.callLater(row.show, chip)
                onClicked: filters.Choose(modelData.id)
            }
        }
    }
}
