import QtQuick
import Zorna.Kit

// Lets a scrolled content fade out at the bottom while there is more of it. It stands beside the scroll view that it
// names.
Rectangle {
    required property Flickable scroll

    anchors { left: scroll.left; right: scroll.right; bottom: scroll.bottom }
    height: Theme.vast
    visible: scroll.interactive && !scroll.atYEnd
    gradient: Gradient {
        GradientStop { position: 0; color: Qt.alpha(Theme.surface, 0) }
        GradientStop { position: 1; color: Theme.surface }
    }
}
