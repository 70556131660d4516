import QtQuick
import Zorna.Choices
import Zorna.Galaxy
import Zorna.Kit

PresetChoiceBase {
    id: presets

    // To the screens that manage them.
    signal ledAway()

    implicitHeight: choice.implicitHeight
    dropdown: choice
    presetsButton: all

    DataDropdown {
        id: choice
        anchors { left: parent.left; right: all.left; rightMargin: Theme.small }
        field.nameKey: "FleetPreset.Header"
    }
    IconButton {
        id: all
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: 48
        height: 48
        glyph: Glyphs.bookmark
        color: Theme.label
        nameKey: "FleetPreset.Header"
        onClicked: presets.ledAway()
    }
}
