import QtQuick
import QtQuick.Window
import Zorna.Choices
import Zorna.Kit

LocalizedDropdownBase {
    id: box

    implicitWidth: Math.ceil(caption.wished) + caption.anchors.leftMargin + arrow.width + Theme.small + Theme.large
    implicitHeight: Math.max(48, caption.implicitHeight + 2 * Theme.medium)
    Accessible.role: Accessible.ComboBox
    Accessible.name: [name, box.caption].filter(Boolean).join(", ")

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: !box.interactable ? Theme.offFace : box.pressed || box.hovered ? Theme.raised : Theme.surface
        border.width: box.open || box.activeFocus ? 2 : 1
        border.color: box.open || box.activeFocus ? Theme.chosen : Theme.hairline
        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Image {
        id: picture
        x: Theme.large
        anchors.verticalCenter: parent.verticalCenter
        // Where there is no room for both, the words stay and the picture goes.
        visible: box.captionImage && caption.wished <= arrow.x - x - width - 2 * Theme.small
        width: 20
        height: width
        source: box.captionImage ? "image://sprites/" + box.captionImage : ""
        sourceSize { width: 20; height: 20 }
    }
    WholeText {
        id: caption
        anchors {
            left: parent.left
            leftMargin: Theme.large + (picture.visible ? picture.width + Theme.small : 0)
            right: arrow.left
            rightMargin: Theme.small
        }
        anchors.verticalCenter: parent.verticalCenter
        text: box.caption
        color: !box.interactable ? Theme.off : box.placeholderShown ? Theme.label : Theme.heading
        font.family: box.captionFont || Theme.fontFamily
    }
    Icon {
        id: arrow
        anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.down
        size: Theme.detailSize
        color: !box.interactable ? Theme.off : box.open ? Theme.chosen : Theme.label
        rotation: box.open ? 180 : 0
        // The arrow is drawn once and turned as a picture.
        layer.enabled: rotation !== 0
        Behavior on rotation { NumberAnimation { duration: Theme.quick } }
    }
    Loader {
        active: box.open
        sourceComponent: DropdownList {
            parent: box.Window.contentItem
            dropdown: box
        }
    }
}
