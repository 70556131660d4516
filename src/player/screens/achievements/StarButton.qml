import QtQuick
import Zorna.Kit

// Keeps a task in sight, or no longer.
IconButton {
    property bool starred: false

    glyph: Glyphs.star
    glyphSize: 16
    color: starred ? Theme.warning : Theme.grip
    background: "transparent"
    nameKey: starred ? "PlayerProfile.Achievements.Unstar" : "PlayerProfile.Achievements.Star"
}
