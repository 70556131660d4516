import QtQuick
import Zorna.Kit
import Zorna.People

// What can be done with a person, at the end of his row: `PersonActions { offer: modelData.offer }`.
PersonActionsBase {
    id: actions

    implicitWidth: row.width
    implicitHeight: Theme.touch

    Row {
        id: row
        Repeater {
            model: actions.buttons
            IconButton {
                width: 42
                background: "transparent"
                color: Theme.label
                glyph: modelData.glyph
                nameKey: modelData.nameKey
                interactable: modelData.enabled
                // Who has been asked cannot be asked again.
                reasonKey: glyph === Glyphs.check ? nameKey : "Generic.OneMoment"
                onClicked: actions.Run(modelData.action)
            }
        }
    }
}
