import QtQuick
import Zorna.Construction
import Zorna.Images
import Zorna.Kit

// An order of a queue in one line.
QueueItemBase {
    id: row

    implicitWidth: parent ? parent.width : 0
    implicitHeight: Theme.touch
    cancelButton: cancel
    timer: time.timer
    Accessible.role: Accessible.ListItem
    Accessible.name: [row.name, row.level, time.text].filter(Boolean).join(" ")

    Sprite {
        id: sign
        x: Theme.medium
        anchors.verticalCenter: parent.verticalCenter
        name: row.sprite
        size: 24
        color: Theme.text
    }
    Figure {
        id: what
        anchors { left: sign.right; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        width: Math.min(implicitWidth, time.x - x - level.implicitWidth - 2 * Theme.small)
        text: row.name
        textFormat: Text.PlainText
        color: Theme.heading
        font.family: Theme.fontFamily
    }
    Figure {
        id: level
        anchors { left: what.right; leftMargin: Theme.small; verticalCenter: parent.verticalCenter }
        text: row.level
        color: Theme.label
        font.pixelSize: Theme.detailSize
    }
    Countdown {
        id: time
        anchors { right: cancel.left; verticalCenter: parent.verticalCenter }
        color: row.isRunning ? Theme.chosen : Theme.heading
        font.pixelSize: Theme.textSize
    }
    Pressable {
        id: cancel
        anchors.right: parent.right
        width: row.isCancelable ? Theme.touch : Theme.medium
        height: parent.height
        interactable: row.isCancelable
        reasonKey: ""
        nameKey: "Generic.Cancel"
        Accessible.name: name + ", " + row.name + " " + row.level
        Accessible.ignored: !row.isCancelable
        Icon {
            visible: row.isCancelable
            anchors.centerIn: parent
            glyph: Glyphs.close
            size: Theme.detailSize
            color: cancel.pressed ? Theme.hostileText : Theme.label
        }
        FocusRing {}
    }
}
