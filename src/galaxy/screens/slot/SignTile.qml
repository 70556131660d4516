import QtQuick
import Zorna.Galaxy
import Zorna.Images
import Zorna.Kit

// One of several things that can be done: a round sign and its words. A dim one says why it cannot be done.
Pressable {
    id: tile

    property slotSign sign
    property alias words: words
    // The words of all tiles in the row, as they are written in one size.
    property string row: words.text
    property real size: 52

    implicitHeight: column.height
    opacity: sign.off ? 0.45 : 1
    nameKey: sign.off ? "Reason.NotNow" : ""
    Accessible.name: [sign.name || words.text, name].filter(Boolean).join(", ")

    WidestWord { id: word; text: tile.row; font: words.font }
    Column {
        id: column
        width: parent.width
        spacing: 6

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: tile.size
            height: width
            radius: width / 2
            color: tile.pressed || tile.hovered ? Theme.plainFace : Theme.raised
            border { width: tile.activeFocus ? 2 : 1; color: tile.activeFocus ? Theme.chosen : Theme.hairline }
            scale: tile.pressed ? 0.94 : 1
            Sprite { anchors.centerIn: parent; visible: name; name: tile.sign.sprite; size: 0.54 * tile.size }
            Icon { anchors.centerIn: parent; visible: glyph; glyph: tile.sign.glyph; color: Theme.text }
        }
        Label {
            id: words
            width: parent.width
            leftPadding: 2
            rightPadding: 2
            horizontalAlignment: Text.AlignHCenter
            text: tile.sign.text
            textFormat: Text.PlainText
            font.pixelSize: Math.max(9, Math.min(Theme.detailSize, Math.floor((width - 4) / word.width)))
            wrapMode: Text.WordWrap
            lineHeight: 1.1
            Accessible.ignored: true
        }
    }
}
