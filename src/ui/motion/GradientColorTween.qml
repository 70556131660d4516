import QtQuick
import Zorna.Motion

// Lets the first colour of a gradient go back and forth.
ImageColorTween {
    property Gradient gradient

    target: gradient.stops[0]
}
