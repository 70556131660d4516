import QtQuick
import Zorna.Kit
import Zorna.Lists

// The categories of a list as chips, one of which holds. `search` is the screen's search box, if it has one.
FilterGroupBase {
    id: filters

    property alias margin: row.margin

    implicitWidth: 320
    implicitHeight: row.implicitHeight
    visible: choices.length > 1

    ToggleGroup { id: oneOf }
    ChipRow {
        id: row
        anchors.fill: parent

        Repeater {
            model: filters.choices

            Chip {
                id: chip
                group: oneOf
                text: modelData.text
                // The first one lets everything through.
                mark: index > 0 ? modelData.color : "transparent"
                isOn: filters.chosen === modelData.id
                onIsOnChanged: if (isOn) Qt.callLater(row.show, chip)
                onClicked: filters.Choose(modelData.id)
            }
        }
    }
}
