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

    // What reads on a colour depends on how light that is.
    readonly property color ink: background === undefined ? (chosen ? Theme.chosen : Theme.text)
        : 0.3 * background.r + 0.6 * background.g + 0.1 * background.b > 0.4 ? Theme.onBright : Theme.heading
    // The arrow keys have come to it.
    property bool marked: false

    entry: index
    selected: chosen
    Accessible.role: Accessible.ListItem
    Accessible.name: text
    Accessible.selected: chosen

    Rectangle {
        anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small; topMargin: 1; bottomMargin: 1 }
        radius: Theme.small
        color: item.background ?? (item.pressed || item.hovered || item.marked ? Theme.hoverLight : "transparent")
        opacity: item.background === undefined || item.pressed ? 1 : item.hovered || item.marked ? 0.8 : item.chosen ? 0.5 : 1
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
    Label {
        anchors { left: picture.right; leftMargin: picture.visible ? Theme.medium : 0; right: check.left; rightMargin: Theme.small }
        anchors.verticalCenter: parent.verticalCenter
        text: item.text
        color: item.ink
        font.family: item.font || Theme.fontFamily
        lineHeight: 1
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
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
