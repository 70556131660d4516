import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Kit

// A soft light behind something that has just come.
RadialGradient {
    id: glow

    property color tint: Theme.warning

    gradient: Gradient {
        GradientStop { position: 0; color: Qt.alpha(glow.tint, 0.32) }
        GradientStop { position: 0.25; color: Qt.alpha(glow.tint, 0.12) }
        GradientStop { position: 0.5; color: Qt.alpha(glow.tint, 0) }
    }
}
