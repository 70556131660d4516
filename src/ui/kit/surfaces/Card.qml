import QtQuick
import Zorna.Kit

// A raised surface for things that belong together.
Rectangle {
    readonly property color ground: Theme.surface

    radius: Theme.cardRadius
    border { width: 1; color: Theme.hairline }
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.raised }
        GradientStop { position: 1; color: Theme.surface }
    }
}
