import QtQuick
import Zorna.Images
import Zorna.Kit

SpaceBackground {
    opacity: ready ? 1 : 0
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }
}
