import QtQuick
import Zorna.Lists
import Zorna.People

// What can be done with who stands in a row, as it slides in.
PersonActionsBase {
    id: actions

    implicitWidth: row.width
    implicitHeight: row.height

    Row {
        id: row
        spacing: 8
        Repeater {
            model: actions.buttons
            SlideAction {
                glyph: modelData.glyph
                nameKey: modelData.nameKey
                interactable: modelData.enabled
                destructive: modelData.nameKey === "GalaxyOverview.Ignore"
                onClicked: actions.Run(modelData.action)
            }
        }
    }
}
