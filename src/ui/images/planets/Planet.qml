import QtQuick
import Zorna.Images
import Zorna.Kit

// A planet or moon, which comes out of the dark when it has been drawn: `Planet { look: "terra-4711"; size: 44 }`.
PlanetImage {
    opacity: waiting ? 0 : 1
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }
}
