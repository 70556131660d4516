import QtQuick
import Zorna.Kit

// How many parts of something are done, a part of the circle each.
Item {
    id: ring

    property int done: 0
    property int total: 1
    property real line: 3
    property color color: Theme.chosen
    readonly property real part: 1 / Math.max(1, total)
    readonly property real gap: total > 1 ? 0.035 : 0

    implicitWidth: 32
    implicitHeight: 32

    Repeater {
        model: ring.total
        Arc {
            anchors.fill: parent
            rotation: 360 * (index * ring.part + ring.gap / 2)
            value: ring.part - ring.gap
            line: ring.line
            color: index < ring.done ? ring.color : Theme.hairline
        }
    }
}
