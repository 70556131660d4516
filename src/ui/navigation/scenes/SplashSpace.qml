import QtQuick
import Zorna.Images
import Zorna.Kit

SpaceBackground {
    id: space
    opacity: space.waiting ? 0 : 1
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }
}
