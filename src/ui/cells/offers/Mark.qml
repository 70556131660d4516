import QtQuick
import Zorna.Kit

// A small sign on the corner of a picture: how many are held, that one is active.
Rectangle {
    id: mark

    property alias glyph: icon.glyph
    property alias text: what.text
    property color ink: Theme.chosen

    width: Math.max(height, row.width + 14)
    height: Math.max(22, what.height + 8)
    radius: height / 2
    color: Qt.alpha(Theme.space, 0.82)

    Row {
        id: row
        anchors.centerIn: parent
        spacing: Theme.tiny

        Icon { id: icon; anchors.verticalCenter: parent.verticalCenter; size: Theme.labelSize; color: mark.ink }
        Figure {
            id: what
            anchors.verticalCenter: parent.verticalCenter
            visible: text
            color: mark.ink
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
        }
    }
}
