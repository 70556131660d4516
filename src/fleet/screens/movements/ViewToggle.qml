import QtQuick
import Zorna.Kit

// Switches a list between cards or tiles and lines.
IconButton {
    property bool inGrid: false

    glyph: inGrid ? Glyphs.list : Glyphs.grid
    color: Theme.label
    background: "transparent"
    nameKey: inGrid ? "Fleets.ShowList" : "Fleets.ShowGrid"
}
