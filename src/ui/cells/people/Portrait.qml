import QtQuick
import Zorna.Cells
import Zorna.Kit

// The picture that a player has chosen, in a circle.
Item {
    id: portrait

    property real size: 40
    property color edge: Theme.hairline
    property alias picture: picture

    implicitWidth: size
    implicitHeight: size

    Rectangle { anchors.fill: parent; radius: width / 2; color: Theme.surface }
    Icon { anchors.centerIn: parent; glyph: Glyphs.person; size: Math.round(portrait.size * 0.45); color: Theme.off }
    RoundPicture { id: picture; anchors.fill: parent; placeholder: "" }
    Rectangle {
        anchors.fill: parent
        radius: width / 2
        color: "transparent"
        border { width: portrait.size > 60 ? 2 : 1; color: portrait.edge }
    }
}
