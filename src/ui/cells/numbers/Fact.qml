import QtQuick
import Zorna.Images
import Zorna.Kit

// A sign and what it says in short: "163/188".
Item {
    id: fact

    property alias glyph: icon.glyph
    property alias sprite: sign.name
    property alias text: value.text
    property alias label: value
    property color color: Theme.text

    implicitWidth: value.x + value.implicitWidth
    implicitHeight: Math.max(32, value.height + Theme.medium)

    Icon { id: icon; anchors { horizontalCenter: sign.horizontalCenter; verticalCenter: parent.verticalCenter } size: Theme.detailSize }
    Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; size: 18; color: Theme.label }
    Figure {
        id: value
        anchors { left: sign.right; leftMargin: Theme.small; right: parent.right; verticalCenter: parent.verticalCenter }
        color: fact.color
        font { pixelSize: Theme.detailSize; weight: Font.Medium }
    }
}
