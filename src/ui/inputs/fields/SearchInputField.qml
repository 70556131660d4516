import QtQuick
import Zorna.Inputs
import Zorna.Kit

SearchInputFieldBase {
    id: search

    property alias text: box.text
    property alias placeholder: box.placeholder
    // The magnifier is left out, as the button beside the box has it already.
    property bool hasButton: false

    implicitWidth: box.implicitWidth
    implicitHeight: box.implicitHeight
    input: box
    button: action

    InputField {
        id: box
        anchors.fill: parent
        nameKey: "Input.Search"
        placeholder.textKey: "Input.Search"
        trailing: Pressable {
            id: action
            width: Theme.touch
            height: Theme.touch
            visible: !search.hasButton || box.text !== ""
            nameKey: box.text === "" ? "Input.Search" : "Input.Clear"
            Accessible.name: name

            Icon {
                anchors.centerIn: parent
                glyph: search.buttonText
                color: action.activeFocus ? Theme.chosen : action.pressed || action.hovered ? Theme.heading
                    : Theme.label
            }
        }
    }
}
