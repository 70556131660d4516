import QtQuick
import Zorna.Images
import Zorna.Kit

// The fuel that the flight burns, and how much of the tanks it takes. Red with a sign when it cannot be paid.
Row {
    id: fuel

    property var info
    readonly property color ink: info.isFuelMissing ? Theme.hostileText : Theme.heading

    spacing: 6
    Accessible.role: Accessible.StaticText
    Accessible.name: [what.text + " " + info.fuel, info.fuelShare && tanks.text + " " + info.fuelShare].filter(Boolean)
        .join(", ")
    Label { id: tanks; visible: false; textKey: "TechLevels.StorageCap" }
    Icon {
        visible: fuel.info.isFuelMissing
        anchors.verticalCenter: parent.verticalCenter
        glyph: Glyphs.warning
        size: Theme.medium
        color: Theme.hostile
    }
    Label {
        id: what
        anchors.verticalCenter: parent.verticalCenter
        textKey: "FleetBriefing.Fuel"
        color: Theme.label
        font.pixelSize: Theme.detailSize
        lineHeight: 1
        wrapMode: Text.NoWrap
    }
    Sprite { anchors.verticalCenter: parent.verticalCenter; name: "deuterium"; size: Math.round(16 * Theme.textScale) }
    Figure {
        anchors.verticalCenter: parent.verticalCenter
        text: fuel.info.fuel
        color: fuel.ink
        font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
    }
    Figure {
        anchors.verticalCenter: parent.verticalCenter
        text: fuel.info.fuelShare
        color: fuel.info.isFuelMissing ? Theme.hostileText : Theme.label
        font.pixelSize: Theme.detailSize
    }
}
