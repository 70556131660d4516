import QtQuick
import Zorna.Kit

// An entry of a menu or a toolbar: a sign, its name below and a badge on its corner.
OptionButtonBase {
    id: button

    property alias textKey: caption.textKey
    property alias text: caption.text
    property alias badge: badge

    // The signs, in the order of BaseIcon.
    readonly property var glyphs: ["", Glyphs.settings, Glyphs.menu, Glyphs.person, Glyphs.home, Glyphs.personAdd,
        Glyphs.message, Glyphs.warning, Glyphs.prohibited, Glyphs.book, Glyphs.chats, Glyphs.inventory, Glyphs.help,
        Glyphs.gift, Glyphs.note, Glyphs.people, Glyphs.back, Glyphs.leave, Glyphs.support, Glyphs.planet, Glyphs.gate,
        Glyphs.tasks, Glyphs.search, Glyphs.shop, "", Glyphs.location, Glyphs.temperature, Glyphs.feedback]

    implicitWidth: Math.max(disc.width, caption.implicitWidth)
    implicitHeight: disc.height + (caption.text ? Theme.tiny + caption.implicitHeight : 0)
    label: caption
    indicator: badge.label
    indicatorContainer: badge
    Accessible.name: caption.text || name

    Rectangle {
        id: disc
        anchors.horizontalCenter: parent.horizontalCenter
        width: Theme.touch
        height: Theme.touch
        radius: height / 2
        color: button.pressed || button.hovered ? Theme.raised : Theme.surface
        border { width: button.activeFocus ? 2 : 1; color: button.activeFocus ? Theme.chosen : Theme.hairline }
        scale: button.pressed ? 0.94 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Icon {
            anchors.centerIn: parent
            glyph: button.glyphs[button.icon]
            color: button.interactable ? Theme.heading : Theme.off
        }
        Image {
            anchors { fill: parent; margins: Theme.small }
            source: button.icon === BaseIcon.CUSTOM && button.sprite ? "image://sprites/" + button.sprite : ""
            sourceSize { width: width; height: height }
            opacity: button.interactable ? 1 : 0.4
        }
        Badge {
            id: badge
            anchors { left: parent.right; leftMargin: -16; top: parent.top; topMargin: -4 }
            visible: false
        }
    }
    Label {
        id: caption
        anchors { left: parent.left; right: parent.right; top: disc.bottom; topMargin: Theme.tiny }
        horizontalAlignment: Text.AlignHCenter
        color: button.interactable ? Theme.text : Theme.off
        font.pixelSize: Theme.detailSize
        lineHeight: 1.1
    }
}
