import QtQuick
import Zorna.Cells
import Zorna.Kit

// What an expedition has found, in tiles beside each other. Where these have no room, they pass by, there and back,
// with a rest at either end. Where motion is unwanted, they stand in several lines.
Item {
    id: strip

    // `messageFigure` each.
    property var found: []
    // Nothing moves while the list has scrolled the strip out of sight.
    property bool inSight: true
    readonly property real beyond: Math.max(0, tiles.childrenRect.width - width)
    readonly property int rest: 1000 + 500 * Math.random()

    visible: found.length
    implicitHeight: tiles.y + tiles.height
    clip: beyond > 0
    onFoundChanged: begin()
    onBeyondChanged: begin()

    function begin() {
        tiles.x = 0
        if (passing.running) {
            passing.restart()
        }
    }

    component Pass: NumberAnimation {
        target: tiles
        property: "x"
        duration: 500 * strip.found.length
        easing.type: Easing.InOutCubic
    }
    component Rest: PauseAnimation { duration: strip.rest }

    Flow {
        id: tiles
        y: Theme.tiny
        width: Theme.lessMotion ? strip.width : 10000
        spacing: Theme.small
        Repeater {
            model: strip.found
            ItemSimple {
                width: 64 * Theme.textScale
                height: width
                size: 24 * Theme.textScale
                sprite: modelData.sprite
                image: modelData.picture
                value: modelData.text

                Rectangle {
                    z: -1
                    anchors.fill: parent
                    radius: Theme.controlRadius
                    color: Qt.alpha(Theme.hairline, 0.5)
                }
            }
        }
    }
    SequentialAnimation {
        id: passing
        running: strip.visible && strip.inSight && strip.beyond > 0 && !Theme.lessMotion
        loops: Animation.Infinite
        Rest {}
        Pass { to: -strip.beyond }
        Rest {}
        Pass { to: 0 }
        Rest {}
    }
}
