import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Scenes

// What comes up behind the splash.
SpaceBackground {
    opacity: waiting ? 0 : 1
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    SplashPlanet {}
}
