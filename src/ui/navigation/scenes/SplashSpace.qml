import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Scenes

// The space and its planet, which come up behind the splash.
SpaceBackground {
    opacity: waiting ? 0 : 1
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    SplashPlanet {}
}
