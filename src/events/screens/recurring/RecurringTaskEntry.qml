import QtQuick
import Zorna.Images
import Zorna.Kit

// One of today's tasks, with the tritium that it earns.
Item {
    id: row

    property string sprite
    property alias title: title.text
    property alias text: text.text
    property alias tritium: tritium.text
    // The word for tritium, for screen readers.
    property string unit
    property bool done: false

    implicitHeight: Math.max(68, words.height + 2 * Theme.medium)
    Accessible.role: Accessible.ListItem
    Accessible.name: [title.text, text.text, tritium.text + " " + unit].join(", ") + (done ? ", " + word.text : "")

    Label { id: word; visible: false; textKey: "Generic.Done" }

    Sprite {
        id: sign
        anchors.verticalCenter: parent.verticalCenter
        name: row.sprite
        size: 30
        color: row.done ? Theme.off : Theme.text
    }
    Column {
        id: words
        anchors {
            left: sign.right
            leftMargin: Theme.large
            right: gain.left
            rightMargin: Theme.medium
            verticalCenter: parent.verticalCenter
        }
        spacing: 4
        Label {
            id: title
            width: parent.width
            textFormat: Text.PlainText
            color: row.done ? Theme.label : Theme.heading
            font.weight: Font.DemiBold
            lineHeight: 1.1
        }
        Label {
            id: text
            width: parent.width
            textFormat: Text.PlainText
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
        }
    }
    Row {
        id: gain
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: 6
        Figure {
            id: tritium
            anchors.verticalCenter: parent.verticalCenter
            color: row.done ? Theme.good : Theme.heading
            font.weight: Font.DemiBold
        }
        Sprite { anchors.verticalCenter: parent.verticalCenter; visible: !row.done; name: "tritium"; size: 18 }
        Icon {
            anchors.verticalCenter: parent.verticalCenter
            visible: row.done
            glyph: Glyphs.success
            size: 16
            color: Theme.good
        }
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 1
        color: Theme.hairline
    }
}
