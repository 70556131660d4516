import QtQuick
import Zorna.Choices
import Zorna.Fleets
import Zorna.Kit

// Stands above a list of ships: a preset that fills it, and the way to all presets.
FleetPresetsBase {
    id: picker

    // The player goes to the screens that manage presets.
    signal ledAway()

    implicitWidth: 240
    implicitHeight: choice.implicitHeight
    dropdown: choice
    presetsButton: all

    DataDropdown {
        id: choice
        anchors { left: parent.left; right: all.left; rightMargin: Theme.small }
        visible: picker.hasOfficer
        field.nameKey: "FleetPreset.Header"
    }
    IconButton {
        id: all
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: 48
        height: 48
        visible: picker.hasOfficer
        glyph: Glyphs.bookmark
        color: Theme.label
        nameKey: "FleetPreset.Header"
        onClicked: picker.ledAway()
    }
}
