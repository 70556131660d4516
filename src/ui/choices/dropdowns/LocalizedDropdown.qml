import QtQuick
import QtQuick.Window
import Zorna.Choices
import Zorna.Kit

LocalizedDropdownBase {
    id: dropdown

    implicitWidth: caption.implicitWidth + 2 * Theme.large + arrow.width + Theme.small
    implicitHeight: Math.max(48, caption.implicitHeight + 2 * Theme.medium)
    Accessible.role: Accessible.ComboBox
    Accessible.name: dropdown.caption || name

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: !dropdown.interactable ? Theme.offFace : dropdown.pressed || dropdown.hovered ? Theme.raised : Theme.surface
        border.width: dropdown.open || dropdown.activeFocus ? 2 : 1
        border.color: dropdown.open || dropdown.activeFocus ? Theme.chosen : Theme.hairline
        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Label {
        id: caption
        anchors { left: parent.left; leftMargin: Theme.large; right: arrow.left; rightMargin: Theme.small }
        anchors.verticalCenter: parent.verticalCenter
        text: dropdown.caption
        color: !dropdown.interactable ? Theme.off : dropdown.placeholderShown ? Theme.label : Theme.heading
        font.family: dropdown.captionFont || Theme.fontFamily
        lineHeight: 1
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
    }
    Icon {
        id: arrow
        anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.down
        size: Theme.detailSize
        color: !dropdown.interactable ? Theme.off : dropdown.open ? Theme.chosen : Theme.label
        rotation: dropdown.open ? 180 : 0
        Behavior on rotation { NumberAnimation { duration: Theme.quick } }
    }
    Loader {
        active: dropdown.open
        sourceComponent: DropdownList {
            parent: dropdown.Window.contentItem
            dropdown: dropdown
        }
    }
}
