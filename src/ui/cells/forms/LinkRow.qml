import QtQuick
import Zorna.Kit

// Leads to a page of its own: its sign, its name, and what is there.
Pressable {
    id: row

    property alias glyph: sign.glyph
    property alias textKey: what.textKey
    property alias text: what.text
    property alias detailKey: more.textKey
    property alias detail: more.text
    // `Glyphs.link` for a page outside the app.
    property alias leadsTo: arrow.glyph
    // Marks something that cannot be taken back easily.
    property bool destructive: false
    property bool last: false

    width: parent ? parent.width : 0
    implicitHeight: Math.max(60, texts.height + Theme.huge)
    Accessible.name: [what.text, more.text].filter(Boolean).join(", ")

    PressableFace {
        anchors { leftMargin: -Theme.small; rightMargin: -Theme.small }
        radius: Theme.medium
    }
    Icon {
        id: sign
        width: 24
        anchors.verticalCenter: parent.verticalCenter
        size: 18
        color: row.destructive ? Theme.hostileText : Theme.chosen
    }
    Column {
        id: texts
        anchors {
            left: sign.right
            leftMargin: Theme.large
            right: arrow.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        spacing: 5

        Label {
            id: what
            width: parent.width
            color: row.destructive ? Theme.hostileText : Theme.heading
            font.weight: Font.DemiBold
            lineHeight: 1.1
        }
        Label {
            id: more
            width: parent.width
            visible: text
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
        }
    }
    Icon {
        id: arrow
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.forward
        size: 13
        color: Theme.off
    }
    Rectangle {
        anchors { left: texts.left; right: parent.right; bottom: parent.bottom }
        visible: !row.last
        height: 1
        color: Theme.hairline
    }
}
