import QtQuick
import Zorna.Kit

// What can be done with the planet and its screen, behind "…".
Item {
    id: menu

    // Of `{ glyph, textKey, act }`.
    property var entries: []
    property bool shown: false

    visible: shown

    Pressable {
        anchors { fill: parent; topMargin: -Theme.vast * 5; bottomMargin: -Theme.vast * 8 }
        activeFocusOnTab: false
        nameKey: "Generic.Close"
        Accessible.name: name
        onClicked: menu.shown = false
    }
    Card {
        anchors { right: parent.right; rightMargin: Theme.medium; bottom: parent.bottom; bottomMargin: Theme.small }
        width: Math.min(parent.width - 2 * Theme.medium, 260 * Math.max(1, Theme.textScale))
        height: rows.height + 2 * Theme.small

        Column {
            id: rows
            y: Theme.small
            width: parent.width

            Repeater {
                model: menu.entries
                Pressable {
                    id: entry
                    width: rows.width
                    height: Math.max(48, caption.height + Theme.large)
                    Accessible.name: caption.text
                    onClicked: { menu.shown = false; modelData.act() }

                    Rectangle {
                        anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small }
                        radius: Theme.controlRadius
                        color: entry.pressed || entry.hovered ? Theme.hoverLight : "transparent"
                        border { width: entry.activeFocus ? 2 : 0; color: Theme.chosen }
                    }
                    Icon { id: sign; x: Theme.large; width: 24; anchors.verticalCenter: parent.verticalCenter; glyph: modelData.glyph; color: Theme.chosen }
                    Label {
                        id: caption
                        anchors { left: sign.right; leftMargin: Theme.medium; right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
                        textKey: modelData.textKey
                        color: Theme.heading
                    }
                }
            }
        }
    }
}
