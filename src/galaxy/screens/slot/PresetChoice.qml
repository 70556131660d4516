import QtQuick
import Zorna.Choices
import Zorna.Galaxy

PresetChoiceBase {
    implicitHeight: choice.implicitHeight
    dropdown: choice

    DataDropdown { id: choice; width: parent.width; field.nameKey: "FleetPreset.Header" }
}
