import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Kit

// The light of a system's star.
Item {
    width: 0
    height: 0

    component Light: RadialGradient { anchors.centerIn: parent }

    Light {
        width: 560
        height: 560
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.warning, 0.42) }
            GradientStop { position: 0.06; color: Qt.alpha(Theme.warning, 0.26) }
            GradientStop { position: 0.2; color: Qt.alpha(Theme.warning, 0.1) }
            GradientStop { position: 0.5; color: Qt.alpha(Theme.warning, 0) }
        }
    }
    Light {
        width: 48
        height: 48
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.heading }
            GradientStop { position: 0.11; color: Theme.spark }
            GradientStop { position: 0.2; color: Qt.alpha(Theme.warning, 0.5) }
            GradientStop { position: 0.5; color: Qt.alpha(Theme.warning, 0) }
        }
    }
}
