import QtQuick
import Zorna.Kit

CheckBoxBase {
    id: button

    property alias textKey: caption.textKey
    property alias text: caption.text

    implicitWidth: box.width + (caption.text ? Theme.medium + caption.implicitWidth : 0)
    implicitHeight: Math.max(box.height, caption.implicitHeight)
    label: caption
    Accessible.name: caption.text

    Rectangle {
        anchors { fill: box; margins: -4 }
        visible: button.activeFocus
        radius: box.radius + 4
        color: "transparent"
        border { width: 2; color: Theme.chosen }
    }
    Rectangle {
        id: box
        y: Math.max(0, (caption.font.pixelSize * caption.lineHeight - height) / 2)
        width: 26
        height: 26
        radius: 8
        color: !button.isOn ? Theme.surface : button.interactable ? Theme.chosen : Theme.hairline
        border { width: button.isOn ? 0 : 1; color: button.hovered ? Theme.label : Theme.off }
        scale: button.pressed ? 0.92 : 1
        Behavior on color { ColorAnimation { duration: Theme.quick } }

        Icon {
            anchors.centerIn: parent
            glyph: Glyphs.check
            size: 14
            color: button.interactable ? Theme.onBright : Theme.off
            scale: button.isOn ? 1 : 0
            Behavior on scale { NumberAnimation { duration: Theme.quick } }
        }
    }
    Label {
        id: caption
        anchors { left: box.right; leftMargin: Theme.medium; right: parent.right }
        y: Math.max(0, (box.height - height) / 2)
        color: button.interactable ? Theme.text : Theme.off
        lineHeight: lineCount > 1 ? 1.25 : 1
    }
}
