import QtQuick
import QtQuick.Window
import Zorna.Choices
import Zorna.Kit

// A headline that chooses what stands below it.
LocalizedDropdownBase {
    id: box

    readonly property alias caption: caption

    implicitWidth: Math.max(240 * Theme.textScale, caption.implicitWidth + sign.width + Theme.medium)
    implicitHeight: Math.max(Theme.touch, caption.implicitHeight)
    Accessible.role: Accessible.ComboBox
    Accessible.name: caption.text

    Title {
        id: caption
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(implicitWidth, parent.width - sign.width - Theme.medium)
        lineHeight: 1
        wrapMode: Text.NoWrap
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.textSize
    }
    Rectangle {
        id: sign
        anchors { left: caption.right; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        width: 28
        height: 28
        radius: 14
        color: box.pressed || box.hovered ? Theme.chosenFace : Theme.plainFace
        border { width: box.activeFocus ? 2 : 0; color: Theme.chosen }
        Icon {
            anchors { centerIn: parent; verticalCenterOffset: 1 }
            glyph: Glyphs.down
            size: 12
            color: Theme.chosen
            rotation: box.open ? 180 : 0
            Behavior on rotation { NumberAnimation { duration: Theme.quick } }
        }
    }
    Loader {
        active: box.open
        sourceComponent: DropdownList {
            parent: box.Window.contentItem
            dropdown: box
        }
    }
}
