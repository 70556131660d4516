import QtQuick
import Zorna.Motion

// Lets the colour of the item in which it stands go back and forth.
ColorTween {
    id: tween

    property QtObject target: parent

    Binding { target: tween.target; property: "color"; value: tween.color; when: tween.running }
}
