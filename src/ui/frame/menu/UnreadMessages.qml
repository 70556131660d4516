import QtQuick
import Zorna.Frame
import Zorna.Kit

// The number of unread chat messages, on the corner of a menu sign.
UnreadMessagesBase {
    readonly property alias words: badge.words

    badge: badge
    width: badge.width
    height: badge.height
    UnreadBadge { id: badge }
}
