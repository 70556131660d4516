import QtQuick
import Zorna.Frame
import Zorna.Kit

// The number of unread chat messages, on the corner of a menu sign.
UnreadMessagesBase {
    badge: badge
    width: badge.width
    height: badge.height
    UnreadBadge { id: badge }
}
