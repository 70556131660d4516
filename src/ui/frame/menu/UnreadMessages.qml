import QtQuick
import Zorna.Frame
import Zorna.Kit

// On the corner of a menu sign.
UnreadMessagesBase {
    badge: badge
    width: badge.width
    height: badge.height
    UnreadBadge { id: badge }
}
