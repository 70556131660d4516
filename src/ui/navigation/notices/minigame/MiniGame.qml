import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Notices

MiniGameBase {
    id: game

    sky: sky
    planet: planet
    gameOver: over
    score: score
    highscore: best

    missile: Component {
        Missile {
            width: 64
            height: 64
            speed: 3
            nameKey: "MiniGame.Missile"
            Accessible.name: name
            Sprite {
                anchors.centerIn: parent
                size: 40
                name: "research.combustionDriveTechnology"
                color: Theme.hostile
                rotation: 45
            }
        }
    }

    // The planet is wider than the sky, so that no missile falls past it. In low windows it leaves half of the sky.
    Planet {
        id: planet
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - Math.min(0.3 * height, parent.height / 2)
        size: 1.5 * game.width
        look: "terra-7"
    }
    Item { id: sky; anchors.fill: parent }

    Column {
        anchors { top: parent.top; topMargin: Theme.vast; horizontalCenter: parent.horizontalCenter }
        Title { id: score; anchors.horizontalCenter: parent.horizontalCenter }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.tiny
            Label { color: Theme.label; textKey: "MiniGame.Best" }
            Label { id: best; color: Theme.label }
        }
    }
    TextButton {
        id: over
        anchors.centerIn: parent
        role: TextButton.Role.Main
        textKey: "MiniGame.GameOver"
    }
}
