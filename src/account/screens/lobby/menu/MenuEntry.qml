import QtQuick
import Zorna.Kit

// A line of the side menu.
Pressable {
    id: entry

    property string glyph
    property alias textKey: caption.textKey

    width: parent ? parent.width : 0
    implicitHeight: Math.max(Theme.touch, caption.implicitHeight + 2 * Theme.small)
    Accessible.name: caption.text

    PressableFace { anchors { leftMargin: Theme.small; rightMargin: Theme.small } }
    Icon {
        x: Theme.huge - (width - Theme.headingSize) / 2
        anchors.verticalCenter: parent.verticalCenter
        glyph: entry.glyph
        size: Theme.textSize
    }
    Label {
        id: caption
        anchors {
            left: parent.left; leftMargin: Theme.huge + Theme.headingSize + Theme.large
            right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter
        }
        color: Theme.heading
        lineHeight: 1.1
    }
}
