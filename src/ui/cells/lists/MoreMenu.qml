import QtQuick
import Zorna.Kit
import Zorna.Navigation

// A menu of what is rarely done, behind the "…" of a screen: `MoreMenu { button: more; MoreEntry { ... } }`. It unfolds
// at that button. A press beside it and a step back close it.
DrawerBase {
    id: menu

    property Pressable button
    default property alias entries: rows.data

    anchors.fill: parent
    z: 1
    visible: open
    // When the screen changes its size, the button is no longer where the menu stands.
    onWidthChanged: Close()
    onHeightChanged: Close()

    Connections {
        target: menu.button
        function onClicked() { menu.Open() }
    }
    Card {
        readonly property rect place: menu.open ? menu.button.mapToItem(menu, 0, 0, menu.button.width,
            menu.button.height) : Qt.rect(0, 0, 0, 0)
        readonly property bool fitsBelow: place.bottom + Theme.small + height <= menu.height

        x: Math.max(Theme.small, Math.min(place.right - width, menu.width - width - Theme.small))
        y: Math.max(0, fitsBelow ? place.bottom + Theme.small : place.top - Theme.small - height)
        width: Math.min(280 * Math.max(1, Theme.textScale), menu.width - 2 * Theme.large)
        height: rows.height + 2 * Theme.tiny
        Accessible.role: Accessible.PopupMenu

        // A press on the edge of the menu does not close it.
        MouseArea { anchors.fill: parent }
        Column {
            id: rows
            readonly property DrawerBase drawer: menu
            y: Theme.tiny
            width: parent.width
        }
    }
    // Screen readers come last to what closes the menu.
    Beside { z: -1; onClicked: menu.Close() }
}
