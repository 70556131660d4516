import QtQuick
import Zorna.Choices
import Zorna.Kit

DropdownItemBase {
    id: item

    required property int index
    required property string text
    required property string image
    required property var background
    required property string font
    required property bool chosen

    readonly property color ink: chosen ? Theme.chosen : Theme.text
    // The arrow keys have come to this entry.
    property bool marked: false

    entry: index
    selected: chosen
    Accessible.role: Accessible.ListItem
    Accessible.name: text
    Accessible.checkable: true
    Accessible.checked: chosen
    Accessible.selected: chosen

    Rectangle {
        anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small; topMargin: 1; bottomMargin: 1 }
        radius: Theme.small
        color: item.pressed || item.hovered || item.marked ? Theme.hoverLight : "transparent"
    }
    // The entry's colour is a dot, so that rows stay quiet.
    Rectangle {
        id: dot
        anchors { left: parent.left; leftMargin: Theme.large; verticalCenter: parent.verticalCenter }
        visible: item.background !== undefined && !item.image
        width: Theme.small
        height: width
        radius: width / 2
        color: item.background ?? "transparent"
    }
    Image {
        id: picture
        anchors { left: parent.left; leftMargin: Theme.large; verticalCenter: parent.verticalCenter }
        visible: item.image
        width: visible ? 24 : 0
        height: width
        source: item.image ? "image://sprites/" + item.image : ""
        sourceSize { width: 24; height: 24 }
    }
    WholeText {
        anchors {
            left: picture.right
            leftMargin: picture.visible ? Theme.medium : dot.visible ? dot.width + Theme.small : 0
            right: check.left
            rightMargin: Theme.small
        }
        anchors.verticalCenter: parent.verticalCenter
        text: item.text
        color: item.ink
        font.family: item.font || Theme.fontFamily
    }
    Icon {
        id: check
        anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.check
        size: Theme.detailSize
        opacity: item.chosen ? 1 : 0
        color: item.ink
    }
}
