import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Messages

// A tab or a category of the message centre: its sign, its name, how much of it is unread. Unread ones come forward.
Pressable {
    id: row

    property newsFace news
    property bool last: false
    readonly property bool isNew: news.unread > 0

    implicitHeight: Math.max(isNew ? 68 : 58, title.height + 2 * Theme.medium)
    Accessible.name: [news.name, badge.words].filter(Boolean).join(", ")

    FocusRing { anchors.margins: 3 }
    Rectangle {
        anchors { fill: parent; margins: 1 }
        visible: row.pressed || row.hovered
        radius: Theme.cardRadius
        color: Theme.hoverLight
    }
    Sprite {
        id: sign
        anchors { horizontalCenter: parent.left; horizontalCenterOffset: 36; verticalCenter: parent.verticalCenter }
        name: row.news.sprite
        size: row.isNew ? 34 : 26
        opacity: row.isNew ? 1 : 0.5
    }
    Label {
        id: title
        anchors {
            left: parent.left
            leftMargin: 72
            right: badge.left
            rightMargin: Theme.medium
            verticalCenter: parent.verticalCenter
        }
        text: row.news.name
        color: row.isNew ? Theme.heading : Theme.label
        font { pixelSize: Theme.headingSize; weight: row.isNew ? Font.DemiBold : Font.Normal }
        lineHeight: 1.1
        // A single long word becomes smaller instead of being torn.
        wrapMode: row.news.name.includes(" ") ? Text.Wrap : Text.NoWrap
        fontSizeMode: wrapMode === Text.NoWrap ? Text.HorizontalFit : Text.FixedSize
        minimumPixelSize: Theme.labelSize
    }
    UnreadBadge {
        id: badge
        anchors { right: chevron.left; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        count: row.news.unread
    }
    Icon {
        id: chevron
        anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.forward
        size: Theme.detailSize
        color: Theme.off
    }
    Rectangle {
        anchors { left: title.left; right: parent.right; rightMargin: 1; bottom: parent.bottom }
        visible: !row.last
        height: 1
        color: Theme.hairline
    }
}
