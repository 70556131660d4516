import QtQuick
import Zorna.Images
import Zorna.Kit

// The narrator looks at a world, which lights her face. From one place to the next both glide, as if somebody came
// closer.
Item {
    id: sky

    property string look
    // Places and sizes are for a sky that is 390 points wide and `depth` points high; other sizes scale them.
    property real depth: 420
    property real worldSize: 128
    property point world: Qt.point(318, 214)
    property real bustSize: 366
    property point bust: Qt.point(-8, 44)
    // The part of the screen that is free for the picture.
    property real roomWidth: width
    property real roomHeight: height
    property bool showsWorld: true
    // Narrator and world make way for the game behind them.
    property bool leaving: false

    readonly property real zoom: Math.min(roomWidth / 390, roomHeight / depth)
    readonly property int time: Theme.lessMotion ? 0 : 900
    // Where the game shows the planet.
    readonly property point home: Qt.point(width / 2, height * 0.438)
    readonly property real homeSize: Math.min(width * 0.86, height * 0.4)
    readonly property point place: leaving ? home : Qt.point(roomWidth - (390 - world.x) * zoom, world.y * zoom)

    // The game behind comes to light only when the world has arrived, or two of it would be in sight.
    property real cover: leaving ? 0 : 1
    Behavior on cover {
        SequentialAnimation {
            PauseAnimation { duration: sky.time * 0.7 }
            NumberAnimation { duration: sky.time * 0.3 }
        }
    }

    component Glide: NumberAnimation { duration: sky.time; easing.type: Easing.InOutCubic }

    SpaceBackground { anchors.fill: parent; opacity: sky.cover }
    Light {
        x: planet.x + planet.width / 2
        y: planet.y + planet.height / 2
        reach: 450
        scale: sky.zoom
        opacity: sky.leaving ? 0 : 1
        color: Qt.alpha(Theme.chosen, 0.34)
        Behavior on opacity { Glide {} }
    }
    // Narrator and world are drawn once, as large as they become.
    NarratorImage {
        id: narrator

        readonly property real drawn: 590

        height: drawn
        width: height * 200 / 272
        transformOrigin: Item.TopLeft
        speaking: true
        scale: sky.bustSize * sky.zoom / drawn
        x: sky.leaving ? -width * scale : sky.bust.x * sky.zoom
        y: sky.bust.y * sky.zoom
        opacity: sky.leaving ? 0 : 1
        Behavior on scale { Glide {} }
        Behavior on x { Glide {} }
        Behavior on y { Glide {} }
        Behavior on opacity { Glide {} }
    }
    // The world. Before its look is known, its sun has not risen yet.
    Item {
        anchors.fill: parent
        opacity: sky.cover

        Rectangle {
            anchors.centerIn: planet
            // The picture leaves a margin around the planet.
            width: planet.drawn * 0.86
            height: width
            radius: width / 2
            scale: planet.scale
            rotation: -45
            visible: sky.showsWorld
            gradient: Gradient {
                GradientStop { position: 0; color: Theme.heading }
                GradientStop { position: 0.3; color: Theme.chosen }
                GradientStop { position: 0.7; color: Theme.space }
            }
            Rectangle {
                x: (parent.width - width) / 2
                anchors.bottom: parent.bottom
                width: parent.width * 0.975
                height: width
                radius: width / 2
                color: Theme.space
            }
        }
        Planet {
            id: planet

            readonly property real drawn: 520

            size: drawn
            look: sky.look
            scale: (sky.leaving ? sky.homeSize : sky.worldSize * sky.zoom) / drawn
            x: sky.place.x - drawn / 2
            y: sky.place.y - drawn / 2
            visible: sky.showsWorld
            Behavior on scale { Glide {} }
            Behavior on x { Glide {} }
            Behavior on y { Glide {} }
        }
    }
}
