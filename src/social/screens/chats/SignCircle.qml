import QtQuick
import Zorna.Images
import Zorna.Kit

// The sign of somebody's class in a circle, or a letter of the icon font.
Rectangle {
    property alias sprite: sign.name
    property alias glyph: letter.glyph

    implicitWidth: 48
    implicitHeight: 48
    radius: width / 2
    color: Theme.raised
    border { width: 1; color: Theme.hairline }

    Sprite { id: sign; anchors.centerIn: parent; visible: name; size: 26 }
    Icon { id: letter; anchors.centerIn: parent; size: Theme.headingSize; color: Theme.chosen }
}
