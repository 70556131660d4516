import QtQuick
import Zorna.Kit

// A button with a sign only: a letter of the icon font, or a sprite.
Pressable {
    id: button

    property string glyph
    property alias glyphSize: letter.size
    property string sprite
    property color color: Theme.heading
    property color background: Theme.surface
    property bool hasRoundedCorners: true
    // The width of the sprite for each point of its height.
    property real aspectRatio: 1

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    Accessible.name: name

    PressableFace {
        radius: button.hasRoundedCorners ? height / 2 : 0
        atRest: button.background
        touched: Theme.raised
        edge: button.background.a > 0 ? Theme.hairline : "transparent"
        scale: button.pressed ? 0.94 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Icon {
        id: letter
        anchors.centerIn: parent
        glyph: button.glyph
        color: button.interactable ? button.color : Theme.off
    }
    Image {
        anchors.centerIn: parent
        height: Math.min(button.height - 2 * Theme.small, (button.width - 2 * Theme.small) / button.aspectRatio)
        width: height * button.aspectRatio
        source: button.sprite ? "image://sprites/" + button.sprite + "/" + button.color : ""
        sourceSize { width: width; height: height }
        opacity: button.interactable ? 1 : 0.4
    }
}
