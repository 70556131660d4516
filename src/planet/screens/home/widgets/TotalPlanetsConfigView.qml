import QtQuick
import Zorna.Home
import Zorna.Kit

TotalPlanetsConfig {
    id: config

    implicitHeight: rows.height
    ownedToggle: owned
    possibleToggle: possible

    ToggleGroup { id: choices }
    component Choice: Toggle {
        id: choice
        property alias textKey: caption.textKey

        width: rows.width
        height: Math.max(52, caption.height + Theme.large)
        group: choices
        Accessible.role: Accessible.RadioButton
        Accessible.name: caption.text

        Rectangle {
            anchors.fill: parent
            radius: Theme.controlRadius
            color: choice.isOn ? Theme.plainFace : Theme.surface
            border { width: choice.activeFocus ? 2 : 1; color: choice.isOn ? Theme.chosen : Theme.hairline }
        }
        Label {
            id: caption
            anchors {
                left: parent.left
                right: check.left
                margins: Theme.large
                verticalCenter: parent.verticalCenter
            }
            color: choice.isOn ? Theme.heading : Theme.text
        }
        Icon {
            id: check
            anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
            visible: choice.isOn
            glyph: Glyphs.check
            color: Theme.chosen
            size: Theme.textSize
        }
    }
    Column {
        id: rows
        width: parent.width
        spacing: Theme.small
        Choice { id: owned; textKey: "HomeWorld.CountOwned" }
        Choice { id: possible; textKey: "HomeWorld.CountPossible" }
    }
}
