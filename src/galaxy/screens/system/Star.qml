import QtQuick
import Zorna.Kit

// The light of a system's star.
Item {
    width: 0
    height: 0

    Light { reach: 280; color: Qt.alpha(Theme.warning, 0.26) }
    Light { reach: 90; color: Qt.alpha(Theme.warning, 0.2) }
    Light { reach: 24; color: Qt.alpha(Theme.warning, 0.9) }
    Light { anchors.centerIn: parent; width: 5; height: 5; radius: 2.5; reach: 6; color: Theme.heading }
}
