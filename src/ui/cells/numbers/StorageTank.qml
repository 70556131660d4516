import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// A storage of the planet: how full it is, and how far a trade would raise or lower it. Where it is chosen by a tap, it
// is a button; `plain` it only shows.
Pressable {
    id: tank

    property storageFace storage
    property bool chosen: false
    property bool plain: false
    readonly property bool isFull: storage.level >= 1 && storage.moved === 0
    readonly property color ink: isFull ? Theme.hostile : sign.tint
    // The part of the storage that is filled both before and after the trade.
    readonly property real kept: Math.max(0, storage.level + Math.min(0, storage.moved))

    implicitWidth: 114
    implicitHeight: 200
    interactable: !plain
    reasonKey: ""
    activeFocusOnTab: !plain
    Accessible.name: [storage.name, storage.amount, change.text].filter(Boolean).join(", ")
    Accessible.checkable: !plain || chosen
    Accessible.checked: chosen

    // The surface of what is stored. It leaves out the number that stands at its height.
    component Surface: Item {
        id: surface
        property color color
        readonly property real at: parent.y
        readonly property real gap: Math.abs(at - change.y - change.height / 2) < change.height / 2
            ? change.contentWidth
            : Math.abs(at - stock.y - amount.y - amount.height / 2) < amount.height / 2 ? amount.contentWidth
            : sign.visible && Math.abs(at - stock.y - sign.height / 2) < sign.height / 2 ? sign.width : 0
        readonly property real part: (width - (gap && gap + 2 * Theme.small)) / 2

        width: parent.width
        Rectangle { width: surface.part; height: 2; color: surface.color }
        Rectangle { x: parent.width - width; width: surface.part; height: 2; color: surface.color }
    }

    Rectangle {
        id: glass
        anchors.fill: parent
        radius: Math.min(Theme.sheetRadius, height / 4)
        color: tank.pressed ? Theme.raised : Theme.surface
    }
    Item {
        anchors.fill: parent
        layer { enabled: true; effect: Masked { by: glass } }

        Rectangle {
            id: solid
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            height: parent.height * tank.kept
            gradient: Gradient {
                GradientStop {
                    position: 0
                    color: Qt.tint(Theme.surface, Qt.alpha(tank.ink, tank.isFull ? 0.22 : 0.42))
                }
                GradientStop {
                    position: 1
                    color: Qt.tint(Theme.surface, Qt.alpha(tank.ink, tank.isFull ? 0.05 : 0.10))
                }
            }
            Behavior on height { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
            Surface { color: tank.ink; opacity: tank.storage.moved === 0 ? 1 : 0.5 }
        }
        Rectangle {
            anchors { left: parent.left; right: parent.right; bottom: solid.top }
            height: parent.height * Math.abs(tank.storage.moved)
            color: Qt.alpha(tank.storage.moved > 0 ? Theme.good : Theme.hostile, 0.2)
            Behavior on height { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
            Surface { visible: tank.storage.moved > 0; color: Theme.good }
        }
    }
    Rectangle {
        anchors.fill: parent
        radius: glass.radius
        color: tank.hovered && !tank.plain ? Theme.hoverLight : "transparent"
        border {
            width: tank.chosen || tank.activeFocus ? 2 : 1
            color: tank.chosen || tank.activeFocus ? Theme.chosen : Theme.hairline
        }
    }
    Figure {
        id: change
        anchors {
            left: parent.left
            right: parent.right
            top: parent.top
            margins: Theme.small
            topMargin: Math.min(Theme.medium, tank.height * 0.1)
        }
        horizontalAlignment: Text.AlignHCenter
        text: tank.storage.change || (tank.isFull ? full.text : "")
        color: tank.isFull || tank.storage.moved < 0 ? Theme.hostileText : Theme.good
        font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 9
    }
    Label { id: full; visible: false; textKey: "Storage.Full" }
    Column {
        id: stock
        anchors {
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            margins: Theme.small
            bottomMargin: Math.min(Theme.large, tank.height * 0.1)
        }
        spacing: Theme.small

        Sprite {
            id: sign
            anchors.horizontalCenter: parent.horizontalCenter
            visible: tank.height > 110 * Theme.textScale
            name: tank.storage.sprite
            size: 28
        }
        Figure {
            id: amount
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: tank.storage.amount
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 10
        }
    }
}
