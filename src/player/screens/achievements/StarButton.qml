import QtQuick
import Zorna.Kit

// Gives a task a star, which keeps it in sight, or takes the star away.
IconButton {
    property bool starred: false
    // Which task it is, where several stand in a list.
    property string task

    glyph: Glyphs.star
    glyphSize: 16
    color: starred ? Theme.warning : Theme.grip
    background: "transparent"
    nameKey: starred ? "PlayerProfile.Achievements.Unstar" : "PlayerProfile.Achievements.Star"
    Accessible.name: [name, task].filter(Boolean).join(", ").replace(/<[^>]*>/g, "")
}
