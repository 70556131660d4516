import QtQuick
import Zorna.Inputs
import Zorna.Kit

CoordinatesBase {
    id: place

    component Part: AmountInput {
        width: (numbers.width - 2 * (colon.width + numbers.spacing * 2)) / 3
        canBeNegative: false
        centered: true
    }

    // A button opens the place that is entered.
    property alias leadsToGalaxy: button.visible

    implicitWidth: 240
    implicitHeight: numbers.height
    galaxy: first
    solarSystem: second
    planet: third
    galaxyButton: button

    Row {
        id: numbers
        anchors { left: parent.left; right: parent.right; rightMargin: button.visible ? button.width + Theme.small : 0 }
        spacing: Theme.tiny

        Part { id: first; nameKey: "Input.Galaxy" }
        Label { id: colon; anchors.verticalCenter: parent.verticalCenter; text: ":"; color: Theme.label; lineHeight: 1 }
        Part { id: second; nameKey: "Input.SolarSystem" }
        Label { anchors.verticalCenter: parent.verticalCenter; text: ":"; color: Theme.label; lineHeight: 1 }
        Part { id: third; nameKey: "Input.Position" }
    }
    IconButton {
        id: button
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.planet
        nameKey: "Input.ShowGalaxy"
    }
}
