import QtQuick
import Zorna.Images
import Zorna.Kit

// A kind of technology that the book tells of.
PressableCard {
    id: topic

    property alias nameKey: name.textKey
    property var sprites: []

    implicitHeight: name.height + signs.height + Theme.medium + 2 * Theme.large
    Accessible.name: name.text

    Label {
        id: name
        anchors { left: parent.left; right: arrow.left; top: parent.top; margins: Theme.large }
        color: Theme.heading
        font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
        lineHeight: 1
    }
    Icon {
        id: arrow
        anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.forward
        size: Theme.detailSize
        color: Theme.off
    }
    // The signs of the first technologies of this kind.
    Row {
        id: signs
        anchors { left: name.left; bottom: parent.bottom; bottomMargin: Theme.large }
        spacing: Theme.medium
        Repeater {
            model: topic.sprites
            Sprite {
                visible: x + width < topic.width - Theme.vast - Theme.large
                name: modelData
                size: 26
                color: Theme.label
            }
        }
    }
}
