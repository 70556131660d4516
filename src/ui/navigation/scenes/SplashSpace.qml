import QtQuick
import Zorna.Images
import Zorna.Kit

// What comes up behind the splash: the stars, and the planet that the welcome shows at the same place.
SpaceBackground {
    opacity: waiting ? 0 : 1
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    Planet {
        x: parent.width - 0.72 * width
        y: -0.2 * height
        look: "terra-4711"
        size: Math.min(1.1 * parent.width, 0.66 * parent.height)
    }
}
