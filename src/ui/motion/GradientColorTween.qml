import QtQuick
import Zorna.Motion

// The same for the first colour of a gradient.
ImageColorTween {
    property Gradient gradient

    target: gradient.stops[0]
}
