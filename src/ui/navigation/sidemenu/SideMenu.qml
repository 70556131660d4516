import QtQuick
import Zorna.Kit
import Zorna.Navigation

SideMenuBase {
    id: menu

    default property alias content: holder.data
    readonly property alias contentWidth: surface.width

    visible: open || surface.x > -surface.width

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
        opacity: menu.open ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }

        MouseArea {
            anchors.fill: parent
            onClicked: menu.Close()
            onWheel: {}
        }
    }
    Rectangle {
        id: surface
        x: menu.open ? Math.min(0, pull.activeTranslation.x) : -width
        width: Math.min(parent.width - Theme.touch - Theme.medium, Theme.drawerWidth)
        height: parent.height
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.raised }
            GradientStop { position: 1; color: Theme.surface }
        }
        Behavior on x {
            NumberAnimation { duration: pull.active && menu.open ? 0 : Theme.calm; easing.type: Easing.OutCubic }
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
