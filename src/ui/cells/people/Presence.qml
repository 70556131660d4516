import QtQuick
import Zorna.Kit

// Whether a player is online: a full circle, or an empty one.
Rectangle {
    property bool online: false

    implicitWidth: 10
    implicitHeight: 10
    radius: width / 2
    color: online ? Theme.good : "transparent"
    border { width: online ? 0 : 2; color: Theme.off }
}
