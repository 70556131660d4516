import QtQuick
import Zorna.Dispatch
import Zorna.Kit

// Whether the flight is possible, how fast it goes and what that takes.
Column {
    id: flight

    required property var config
    readonly property alias speedBar: bar

    spacing: Theme.medium

    Row {
        // A flight that only lacks fuel is possible, but not ready to go: what is missing says enough.
        visible: !flight.config.isValid || !flight.config.problem
        spacing: Theme.small
        BusyDots { visible: flight.config.isChecking; width: Theme.huge; height: state.height; color: Theme.label }
        Icon {
            visible: !flight.config.isChecking
            anchors.verticalCenter: parent.verticalCenter
            glyph: flight.config.isValid ? Glyphs.success : Glyphs.warning
            size: Theme.textSize
            color: flight.config.isValid ? Theme.good : Theme.warning
        }
        Label {
            id: state
            visible: !flight.config.isChecking
            textKey: flight.config.isValid ? "General.ValidConfiguration" : "General.InvalidConfiguration"
            color: flight.config.isValid ? Theme.good : Theme.warning
        }
    }
    Label {
        width: parent.width
        visible: !flight.config.isChecking && text
        text: flight.config.problem
        color: flight.config.isValid ? Theme.warning : Theme.label
        font.pixelSize: Theme.detailSize
    }
    SpeedBar { id: bar; width: parent.width; visible: flight.config.isValid }
    Item {
        width: parent.width
        height: fuel.height
        visible: flight.config.isValid

        MissionInfoBase { id: info }
        Figure {
            text: info.duration
            Accessible.name: text && lasts.text + " " + text
            Label { id: lasts; visible: false; textKey: "DemolishCostTooltip.Duration" }
            color: Theme.heading
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
        }
        Fuel { id: fuel; anchors.right: parent.right; info: info }
    }
}
