import QtQuick
import Zorna.Images
import Zorna.Kit

// A planet or moon with its marks: chosen, somebody was there lately, an own fleet is on its way, an attack is.
Item {
    id: world

    // Empty while its picture is not known: then the sign of its kind stands there.
    property string look
    property string kind: "planet"
    property real size: 52
    property bool chosen: false
    property bool active: false
    // For how long nobody was there, in short.
    property string idle
    property bool awaited: false
    property bool attacked: false

    implicitWidth: size
    implicitHeight: size

    Rectangle {
        anchors { fill: parent; margins: -4 }
        visible: world.chosen || world.attacked
        radius: width / 2
        color: "transparent"
        border { width: 2; color: world.attacked ? Theme.hostile : Theme.chosen }
    }
    Rectangle {
        anchors.fill: parent
        radius: width / 2
        visible: !world.look
        color: Theme.surface
        border { width: 1; color: Theme.hairline }
        Sprite { anchors.centerIn: parent; name: world.kind; size: Math.round(world.size * 0.56); color: Theme.text }
    }
    Planet { visible: world.look; look: world.look; size: world.size }
    Rectangle {
        anchors { right: parent.right; rightMargin: -3; bottom: parent.bottom; bottomMargin: -3 }
        visible: world.active && !world.idle
        width: 12
        height: 12
        radius: 6
        color: Theme.warning
        border { width: 2; color: Theme.space }
    }
    Badge {
        anchors { right: parent.right; rightMargin: -Theme.small; bottom: parent.bottom; bottomMargin: -4 }
        visible: text
        quiet: true
        text: world.idle
        label.color: Theme.warning
    }
    Rectangle {
        anchors { left: parent.left; leftMargin: -6; top: parent.top; topMargin: -4 }
        visible: world.awaited || world.attacked
        width: 20
        height: 20
        radius: 10
        color: Theme.space
        Sprite { anchors.centerIn: parent; name: "fleet"; size: 14; color: world.attacked ? Theme.hostile : Theme.chosen }
    }
}
