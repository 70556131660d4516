import QtQuick
import Zorna.Kit
import Zorna.Navigation

DrawerBase {
    id: menu

    default property alias content: holder.data
    readonly property alias contentWidth: surface.width
    property real widest: Theme.drawerWidth

    // How far the drawer has come out, from 0 to 1.
    property real arrival: open ? 1 : 0
    // How far a finger has pulled the drawer back. Let go of, the drawer comes out again.
    property real pulled: pull.active ? Math.min(0, pull.activeTranslation.x) : 0

    visible: arrival > 0
    Behavior on arrival { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    Behavior on pulled {
        enabled: !pull.active
        NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic }
    }

    Rectangle {
        id: surface

        readonly property color ground: Theme.surface

        x: (menu.arrival - 1) * width + menu.pulled
        width: Math.min(parent.width - Theme.touch - Theme.medium, menu.widest)
        height: parent.height
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.raised }
            GradientStop { position: 1; color: Theme.surface }
        }

        // Keeps presses on the drawer from what lies behind it.
        MouseArea { anchors.fill: parent; onWheel: {} }
        Item { id: holder; anchors.fill: parent }
        Rectangle {
            anchors.right: parent.right
            width: 1
            height: parent.height
            color: Theme.hairline
        }
        // Closes the drawer when it is pulled a third of its way.
        DragHandler {
            id: pull
            target: null
            yAxis.enabled: false
            onActiveTranslationChanged: if (activeTranslation.x < -surface.width / 3) menu.Close()
        }
    }
    // Screen readers come last to what closes the drawer.
    Rectangle {
        z: -1
        anchors.fill: parent
        color: Theme.shade
        opacity: menu.arrival

        Beside { onClicked: menu.Close() }
    }
}
