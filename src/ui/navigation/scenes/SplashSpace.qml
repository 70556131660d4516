import QtQuick
import Zorna.Images
import Zorna.Kit

SpaceBackground {
    id: space
    opacity: space.ready ? 1 : 0
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }
}
