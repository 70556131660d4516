import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Scenes

SceneSpaceBase {
    id: space
    anchors.fill: parent
    z: -1

    SpaceBackground { anchors.fill: parent }
    Item {
        anchors.fill: parent
        visible: opacity > 0
        opacity: space.isBetweenScenes ? 1 : 0
        // The planet is there at once, behind the scene that goes, and fades out only when the next one has come.
        Behavior on opacity {
            enabled: !space.isBetweenScenes
            NumberAnimation { duration: Theme.calm }
        }

        SplashPlanet { visible: space.planet === "" }
        Planet {
            x: space.place.x
            y: space.place.y
            visible: space.planet !== ""
            look: space.planet
            size: space.place.width
        }
    }
}
