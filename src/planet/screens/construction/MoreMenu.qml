import QtQuick
import Zorna.Construction
import Zorna.Kit

// What is rarely done with a technology. It unfolds below the button that it belongs to.
Item {
    id: menu

    property Pressable button
    property bool canTearDown: false
    property alias offersTearDown: tearDown.visible
    property alias tearDownButton: tearDown
    property bool isOpen: false
    signal bookOpened

    visible: isOpen

    component Entry: Pressable {
        id: entry
        property alias glyph: sign.glyph
        property alias textKey: caption.textKey
        property color ink: Theme.heading

        width: entries.width
        height: Math.max(Theme.touch, caption.height + Theme.large)
        Accessible.name: caption.text
        onClicked: menu.isOpen = false

        Rectangle { anchors { fill: parent; margins: 4 } visible: entry.pressed || entry.hovered; radius: Theme.small; color: Theme.hoverLight }
        Icon { id: sign; anchors { left: parent.left; leftMargin: Theme.large; verticalCenter: parent.verticalCenter } size: Theme.textSize; color: entry.ink }
        Label { id: caption; anchors { left: parent.left; leftMargin: 44; right: parent.right; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter } lineHeight: 1; color: entry.ink }
        FocusRing { anchors.margins: 2 }
    }

    Connections {
        target: menu.button
        function onClicked() { menu.isOpen = !menu.isOpen }
    }
    MouseArea { anchors.fill: parent; onPressed: menu.isOpen = false }
    Card {
        readonly property point corner: menu.isOpen ? menu.button.mapToItem(menu, menu.button.width, menu.button.height) : Qt.point(0, 0)
        x: corner.x - width
        y: corner.y + Theme.small
        width: Math.min(260, menu.width - 2 * Theme.large)
        height: entries.height + 2 * Theme.tiny

        Column {
            id: entries
            y: Theme.tiny
            width: parent.width
            Entry { glyph: Glyphs.book; textKey: "BuildMenu.TechnologyBook"; onClicked: menu.bookOpened() }
            Entry { id: tearDown; glyph: Glyphs.trash; textKey: "BuildMenu.TearDown"; ink: menu.canTearDown ? Theme.hostileText : Theme.label }
        }
    }
}
