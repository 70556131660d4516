import QtQuick
import Zorna.Images

// The planet that comes up with the app. The welcome shows it at the same place.
Planet {
    x: parent.width - 0.72 * width
    y: -0.2 * height
    look: "terra-4711"
    size: Math.min(1.1 * parent.width, 0.66 * parent.height)
}
