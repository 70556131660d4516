import QtQuick
import Zorna.Achievements
import Zorna.Kit

// A portrait or a planet's look that the player has earned or still can.
Pressable {
    id: tile

    property taskFace task

    implicitWidth: 104
    implicitHeight: picture.y + picture.height + place.height + Theme.medium
    Accessible.name: [name.text, place.text].filter(Boolean).join(", ").replace(/<[^>]*>/g, "")
    Accessible.checkable: true
    Accessible.checked: task.worn

    Label { id: name; visible: false; markup: tile.task.name }
    PressableFace {
        anchors.margins: 2
        radius: Theme.cardRadius
        color: tile.task.worn ? Theme.plainFace : tile.pressed || tile.hovered ? Theme.raised : Theme.surface
        edge: tile.task.worn ? Theme.chosen : Theme.hairline
    }
    RewardImage {
        id: picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.medium
        size: Math.min(tile.width - 2 * Theme.large, 96)
        task: tile.task
        greys: true
        opacity: tile.task.unlocked ? 1 : 0.55
    }
    Icon {
        anchors { right: parent.right; top: parent.top; margins: Theme.medium }
        visible: !tile.task.unlocked
        glyph: Glyphs.locked
        size: 13
        color: Theme.label
    }
    Figure {
        id: place
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.small }
        width: Math.min(implicitWidth, parent.width - Theme.small)
        text: tile.task.place || (tile.task.unlocked ? "" : tile.task.amount)
        color: tile.task.place ? Theme.chosen : Theme.label
        font.pixelSize: Theme.labelSize
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 8
    }
}
