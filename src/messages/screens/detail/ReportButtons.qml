import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages

// What can be done about a report. The last button is the next step and takes the room that the others leave.
Row {
    id: buttons

    // `reportButton` each.
    property var commands: []
    signal chosen(int index)

    spacing: Theme.small

    Repeater {
        model: buttons.commands.length
        Loader {
            readonly property bool last: index === buttons.commands.length - 1
            readonly property reportButton face: buttons.commands[index]
            readonly property bool signs: face.sprite || face.glyph
            readonly property int place: index
            width: last ? buttons.width - x : signs ? 60 : buttons.width * 0.36
            height: Math.max(52, Math.ceil(3 * Theme.headingSize))
            sourceComponent: signs && !last ? signed : worded
        }
    }
    Component {
        id: worded
        TextButton {
            role: parent.last ? TextButton.Role.Main : TextButton.Role.Plain
            textKey: parent.face.textKey
            job: parent.face.job
            interactable: !parent.face.locked
            busy: parent.face.busy
            onClicked: buttons.chosen(parent.place)
        }
    }
    Component {
        id: signed
        SignButton {
            sprite: parent.face.sprite
            glyph: parent.face.glyph
            nameKey: parent.face.textKey
            job: parent.face.job
            interactable: !parent.face.locked
            onClicked: buttons.chosen(parent.place)
        }
    }
}
