import QtQuick
import Zorna.Kit

// Something to know, in a line with its sign.
Item {
    property alias glyph: sign.glyph
    property alias color: sign.color
    property alias textKey: what.textKey
    property alias parameters: what.parameters
    property alias text: what.text

    width: parent ? parent.width : 0
    implicitHeight: what.height

    Icon { id: sign; width: 22; y: 2; size: 16; color: Theme.chosen }
    Label { id: what; anchors { left: sign.right; leftMargin: Theme.medium; right: parent.right } lineHeight: 1.2 }
}
