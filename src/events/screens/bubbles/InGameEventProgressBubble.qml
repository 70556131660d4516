import QtQuick
import Zorna.Events
import Zorna.Images
import Zorna.Kit

// An event that runs: a comet circles its sign, a step a second, and the sign pulses. Gold while there is something to
// claim.
Pressable {
    id: bubble

    property eventFace event
    // Whether there is room for the time below the bubble.
    property bool timed: true
    // How long the event goes on; empty where it does not end.
    readonly property string timeLeft: event.ends ? time.text : ""
    readonly property color tint: event.claims ? Theme.warning : Theme.chosen

    implicitWidth: 60
    implicitHeight: pill.visible ? 76 : 60
    Accessible.name: [event.name, event.claims ? claims.text : "", timeLeft].filter(Boolean).join(", ")

    Label { id: claims; visible: false; textKey: "Rewards.Claimable"; parameters: [bubble.event.claims] }

    Item {
        id: disc
        width: 60
        height: 60
        scale: bubble.pressed ? 0.95 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Rectangle { anchors.fill: parent; radius: 30; color: Theme.space; opacity: 0.62 }
        Rectangle {
            anchors { fill: parent; margins: 8 }
            radius: width / 2
            gradient: Gradient {
                GradientStop {
                    position: 0
                    color: bubble.event.claims ? Qt.lighter(Theme.claimFace, 1.12) : Theme.chosenFace
                }
                GradientStop {
                    position: 1
                    color: bubble.event.claims ? Qt.darker(Theme.claimFace, 1.12) : Theme.plainFace
                }
            }
        }
        Rectangle {
            anchors { fill: parent; margins: 2 }
            radius: width / 2
            color: "transparent"
            border {
                width: bubble.activeFocus ? 3 : 2
                color: bubble.activeFocus ? Theme.chosen : Qt.alpha(bubble.tint, 0.2)
            }
        }
        Item {
            id: orbit
            anchors.fill: parent
            Arc { anchors { fill: parent; margins: 2 } value: 0.3; line: 2.5; color: Qt.alpha(bubble.tint, 0.7) }
            Rectangle {
                x: 27 + 28 * Math.sin(0.6 * Math.PI)
                y: 27 - 28 * Math.cos(0.6 * Math.PI)
                width: 6
                height: 6
                radius: 3
                color: Theme.heading
            }
        }
        Sprite {
            id: sign
            anchors.centerIn: parent
            name: bubble.event.sprite
            size: 24
            color: bubble.event.claims ? Theme.onBright : Theme.heading
        }
        SequentialAnimation {
            running: bubble.visible && !Theme.lessMotion
            loops: Animation.Infinite
            onStopped: sign.scale = 1
            PauseAnimation { duration: 3000 }
            NumberAnimation { target: sign; property: "scale"; to: 1.1; duration: 1000; easing.type: Easing.InOutBack }
            NumberAnimation { target: sign; property: "scale"; to: 1; duration: 1000; easing.type: Easing.InOutBack }
        }
    }
    Heartbeat { visible: !Theme.lessMotion; onBeatChanged: orbit.rotation = (orbit.rotation + 12) % 360 }
    // The number stays where it can be pressed, however wide it is.
    Badge { visible: bubble.event.claims > 0; x: Math.min(43, 65 - width); y: -1; text: bubble.event.claims }
    Rectangle {
        id: pill
        visible: bubble.event.ends && bubble.timed
        anchors { horizontalCenter: disc.horizontalCenter; bottom: parent.bottom }
        width: time.width + 14
        height: Math.max(20, time.height + 6)
        radius: height / 2
        color: Theme.surface
        border { width: 1; color: Theme.hairline }
        Countdown {
            id: time
            anchors.centerIn: parent
            end: bubble.event.end
            color: bubble.event.claims ? Theme.warning : Theme.heading
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
        }
    }
}
