import QtQuick
import Zorna.Kit
import Zorna.Navigation

SelectionOption {
    id: option

    property bool isSelected: false
    property alias text: label.text

    implicitHeight: Math.max(Theme.touch, label.implicitHeight + Theme.large)
    Accessible.role: Accessible.RadioButton
    Accessible.name: text
    Accessible.checked: isSelected

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: option.isSelected ? Theme.plainFace : Theme.surface
        border.width: option.activeFocus ? 2 : 1
        border.color: option.isSelected ? Theme.chosen : Theme.hairline
        opacity: option.pressed ? 0.85 : 1
    }
    Label {
        id: label
        anchors { left: parent.left; right: check.left; verticalCenter: parent.verticalCenter; margins: Theme.large }
        color: option.isSelected ? Theme.heading : Theme.text
        lineHeight: lineCount > 1 ? 1.25 : 1
    }
    Icon {
        id: check
        anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
        visible: option.isSelected
        glyph: Glyphs.check
        color: Theme.chosen
        size: Theme.textSize
    }
}
