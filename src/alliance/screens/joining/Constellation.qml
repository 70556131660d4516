import QtQuick
import Zorna.Images
import Zorna.Kit

// Worlds that belong together. They keep their places to each other and take as much room as there is.
Item {
    id: sky

    // [look, size, x, y] of each world's middle, on a field of 390 x 300.
    property var worlds: []
    // [from, to, whether the line between these worlds is still dashed]
    property var ties: []
    readonly property real fit: Math.max(0, Math.min(width / 390, height / 300, 1.6))

    Item {
        id: field
        x: (sky.width - 390 * sky.fit) / 2
        y: (sky.height - 300 * sky.fit) / 2

        Repeater {
            model: sky.ties
            Item {
                id: tie
                readonly property var from: sky.worlds[modelData[0]]
                readonly property var to: sky.worlds[modelData[1]]
                readonly property bool open: modelData[2] ?? false
                readonly property real length: sky.fit * Math.hypot(to[2] - from[2], to[3] - from[3])
                x: from[2] * sky.fit
                y: from[3] * sky.fit
                width: length
                height: 2
                transformOrigin: Item.Left
                rotation: Math.atan2(to[3] - from[3], to[2] - from[2]) * 180 / Math.PI
                Rectangle { anchors.fill: parent; visible: !tie.open; radius: 1; color: Theme.chosen; opacity: 0.45 }
                Row {
                    visible: tie.open
                    spacing: 7
                    Repeater {
                        model: Math.floor(tie.length / 13)
                        Rectangle { width: 6; height: 2; radius: 1; color: Theme.warning; opacity: 0.9 }
                    }
                }
            }
        }
        Repeater {
            model: sky.worlds
            Planet {
                look: modelData[0]
                size: modelData[1] * sky.fit
                x: modelData[2] * sky.fit - size / 2
                y: modelData[3] * sky.fit - size / 2
            }
        }
    }
}
