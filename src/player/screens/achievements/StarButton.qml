import QtQuick
import Zorna.Kit

// Gives a task a star, which keeps it in sight, or takes the star away.
IconButton {
    property bool starred: false

    glyph: Glyphs.star
    glyphSize: 16
    color: starred ? Theme.warning : Theme.grip
    background: "transparent"
    nameKey: starred ? "PlayerProfile.Achievements.Unstar" : "PlayerProfile.Achievements.Star"
}
