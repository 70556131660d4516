import QtQuick
import Zorna.Cells
import Zorna.Home
import Zorna.Kit

// A ring for each queue in which something is being built, with the time that is left.
RunningBuildsBase {
    id: all

    property real largest: 48
    readonly property real part: (width - more.width) / Math.max(1, builds.length)
    readonly property real ring: Math.min(largest, part - Theme.tiny)
    // Times are written with one unit where two would run into the next time.
    readonly property bool isNarrow: ring + gap < 52 * Theme.textScale
    readonly property real gap: Math.min(Theme.large, part - ring)

    signal queuesAsked()

    implicitHeight: times.height

    // All times are written in one size.
    UnifiedTextGroup {
        id: times
        anchors.horizontalCenter: parent.horizontalCenter
        width: row.width
        height: row.height

        Row {
            id: row
            spacing: all.gap

            Repeater {
                model: all.builds.length
                Pressable {
                    id: press
                    width: all.ring
                    height: ring.height
                    Accessible.name: ring.build.name + " " + ring.build.time
                    onClicked: all.Open(index)

                    Ring {
                        id: ring
                        // Long times may reach into the gaps.
                        width: all.ring + all.gap - Theme.small
                        anchors.horizontalCenter: parent.horizontalCenter
                        size: all.ring
                        build: all.builds[index]
                        time: all.isNarrow ? build.shortTime : build.time
                        scale: press.pressed ? 0.94 : 1
                        Behavior on scale { NumberAnimation { duration: Theme.quick } }
                    }
                    Rectangle {
                        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: -3 }
                        width: all.ring + 6
                        height: width
                        radius: width / 2
                        visible: press.activeFocus
                        color: "transparent"
                        border { width: 2; color: Theme.chosen }
                    }
                }
            }
            // Leads to the list of all that is being built and comes afterwards.
            Pressable {
                id: more
                visible: all.builds.length > 0
                width: 28
                height: Math.max(Theme.touch, all.ring)
                nameKey: "HomeWorld.Queues"
                Accessible.name: name
                onClicked: all.queuesAsked()

                Rectangle {
                    width: parent.width
                    height: all.ring
                    radius: Theme.controlRadius
                    color: more.pressed || more.hovered ? Theme.chosenFace : Theme.plainFace
                    border { width: more.activeFocus ? 2 : 0; color: Theme.chosen }
                    Icon { anchors.centerIn: parent; glyph: Glyphs.up; size: Theme.detailSize; color: Theme.chosen }
                }
            }
        }
    }
}
