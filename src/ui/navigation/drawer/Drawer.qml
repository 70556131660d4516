import QtQuick
import Zorna.Kit
import Zorna.Navigation

DrawerBase {
    id: menu

    default property alias content: holder.data
    readonly property alias contentWidth: surface.width
    property real widest: Theme.drawerWidth

    // From 0 to 1 while it comes out.
    property real arrival: open ? 1 : 0
    // Only while it is held: let go of, it comes back.
    property real pulled: pull.active ? Math.min(0, pull.activeTranslation.x) : 0

    visible: arrival > 0
    Behavior on arrival { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    Behavior on pulled {
        enabled: !pull.active
        NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic }
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
        opacity: menu.arrival

        Beside { onClicked: menu.Close() }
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

        // No press goes through.
        MouseArea { anchors.fill: parent; onWheel: {} }
        Item { id: holder; anchors.fill: parent }
        Rectangle {
            anchors.right: parent.right
            width: 1
            height: parent.height
            color: Theme.hairline
        }
        // Pulled a third of its way it closes.
        DragHandler {
            id: pull
            target: null
            yAxis.enabled: false
            onActiveTranslationChanged: if (activeTranslation.x < -surface.width / 3) menu.Close()
        }
    }
}
