import QtQuick
import Zorna.Kit

// A button with several parts, an icon and a text for example, which all take its tint.
Pressable {
    id: button

    property color normalColor: Theme.heading
    property color offColor: Theme.off
    property int fadeDuration: Theme.quick
    property color tint: interactable ? normalColor : offColor

    Accessible.name: name

    Behavior on tint { ColorAnimation { duration: button.fadeDuration } }
}
