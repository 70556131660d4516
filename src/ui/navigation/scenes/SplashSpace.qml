import QtQuick
import Zorna.Images
import Zorna.Kit

SpaceBackground {
    opacity: waiting ? 0 : 1
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }
}
