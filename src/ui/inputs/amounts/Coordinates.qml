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
    component Colon: Label {
        anchors.verticalCenter: parent.verticalCenter
        text: ":"
        color: Theme.label
        lineHeight: 1
        Accessible.ignored: true
    }

    implicitWidth: 240
    implicitHeight: numbers.height
    galaxy: first
    solarSystem: second
    planet: third

    Row {
        id: numbers
        width: parent.width
        spacing: Theme.tiny

        Part { id: first; nameKey: "Input.Galaxy" }
        Colon { id: colon }
        Part { id: second; nameKey: "Input.SolarSystem" }
        Colon {}
        Part { id: third; nameKey: "Input.Position" }
    }
}
