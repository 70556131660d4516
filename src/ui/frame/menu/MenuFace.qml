import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit

// The sign and the name of a button of the main menu. The sign lights up while its screen is there.
MenuFaceBase {
    id: face

    required property Pressable control
    property string sprite
    property bool current: false
    property alias textKey: caption.textKey
    property alias caption: caption
    readonly property alias pill: pill

    anchors.fill: parent

    Rectangle {
        id: pill
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: face.hasLabel ? 4 : 12 }
        width: 52
        height: 32
        radius: height / 2
        color: face.current ? Theme.chosenFace : face.control.pressed || face.control.hovered ? Theme.hoverLight
            : "transparent"
        border { width: face.control.activeFocus ? 2 : 0; color: Theme.chosen }
        scale: face.control.pressed ? 0.92 : 1
        Behavior on color { ColorAnimation { duration: Theme.quick } }
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Sprite {
            anchors.centerIn: parent
            name: face.sprite
            size: 22
            color: face.current ? Theme.heading : Theme.label
        }
    }
    UnifiedText {
        id: caption
        anchors { top: pill.bottom; topMargin: 3; left: parent.left; right: parent.right }
        visible: face.hasLabel
        horizontalAlignment: Text.AlignHCenter
        color: face.current ? Theme.heading : Theme.label
        font { pixelSize: Theme.labelSize; weight: face.current ? Font.DemiBold : Font.Medium }
        minimumPixelSize: 8
        maximumLineCount: 1
        wrapMode: Text.NoWrap
        lineHeight: 1
    }
}
