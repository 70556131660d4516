import QtQuick
import Zorna.Images
import Zorna.Kit

// A ship, defence or resource: how much of it is there and, at the end, how much of that is chosen. A tap takes all of it
// or none; the line below shows the share.
Pressable {
    id: row

    property alias sprite: sign.name
    property alias label: what
    property alias detail: there
    default property alias end: place.data
    // What is chosen of what is there, from 0 to 1.
    property real share: 0
    readonly property bool isChosen: share > 0
    property bool last: false

    implicitHeight: Math.max(52, what.height + there.height + 4 + 2 * Theme.small)
    Accessible.name: what.text

    Sprite {
        id: sign
        anchors.verticalCenter: parent.verticalCenter
        size: 30
        color: row.isChosen ? Theme.chosen : Theme.off
    }
    Column {
        anchors { left: sign.right; leftMargin: Theme.medium; right: place.left; rightMargin: Theme.small; verticalCenter: parent.verticalCenter }
        spacing: 4
        Figure { id: what; width: parent.width; color: row.isChosen ? Theme.heading : Theme.text; font { family: Theme.fontFamily; weight: row.isChosen ? Font.DemiBold : Font.Normal } }
        Figure { id: there; width: parent.width; visible: text; color: Theme.label; font.pixelSize: Theme.detailSize }
    }
    Item {
        id: place
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: childrenRect.width
        height: childrenRect.height
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        visible: !row.last
        height: 1
        color: Theme.hairline
    }
    Rectangle {
        anchors { left: parent.left; bottom: parent.bottom }
        width: parent.width * Math.min(1, row.share)
        height: 2
        color: Theme.chosen
    }
}
