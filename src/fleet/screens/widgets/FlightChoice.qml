import QtQuick
import Zorna.Dispatch
import Zorna.Kit

// Whether the flight is possible, how fast it goes and what that takes.
Column {
    id: flight

    required property var config
    readonly property alias speedBar: bar
    readonly property bool isReady: config.isValid && !config.lacksFuel

    spacing: Theme.medium

    Row {
        spacing: Theme.small
        BusyDots { visible: flight.config.isChecking; width: Theme.huge; height: state.height; color: Theme.label }
        Icon {
            visible: !flight.config.isChecking
            anchors.verticalCenter: parent.verticalCenter
            glyph: flight.isReady ? Glyphs.success : Glyphs.warning
            size: Theme.textSize
            color: flight.isReady ? Theme.good : Theme.warning
        }
        Label {
            id: state
            visible: !flight.config.isChecking
            textKey: flight.isReady ? "General.ValidConfiguration" : "General.InvalidConfiguration"
            color: flight.isReady ? Theme.good : Theme.warning
        }
    }
    Label {
        width: parent.width
        visible: !flight.config.isChecking && text
        text: flight.config.problem
        color: Theme.label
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
            color: Theme.heading
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
        }
        Fuel { id: fuel; anchors.right: parent.right; info: info }
    }
}
