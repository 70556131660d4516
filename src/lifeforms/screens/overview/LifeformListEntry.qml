import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lifeforms

// A technology of a lifeform, and what it does. All of it is plain text.
Item {
    id: row

    property technologyLine technology

    implicitHeight: Math.max(48, words.height + 2 * Theme.small)
    Accessible.role: Accessible.ListItem
    Accessible.name: name.text + ", " + what.text

    Sprite {
        id: sign
        anchors.verticalCenter: parent.verticalCenter
        name: row.technology.sprite
        size: 28
        color: Theme.text
    }
    Column {
        id: words
        anchors {
            left: sign.right
            leftMargin: Theme.medium
            right: parent.right
            verticalCenter: parent.verticalCenter
        }
        spacing: 2
        Label {
            id: name
            width: parent.width
            text: row.technology.name
            textFormat: Text.PlainText
            color: Theme.heading
            lineHeight: 1.1
        }
        Label {
            id: what
            width: parent.width
            text: row.technology.text
            textFormat: Text.PlainText
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
    }
}
