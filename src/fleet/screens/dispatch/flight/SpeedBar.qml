import QtQuick
import Zorna.Dispatch
import Zorna.Kit

// A step for each speed. Where there are many, some go without their number.
SpeedBarBase {
    id: bar

    readonly property int steps: Math.max(1, speeds.length)
    readonly property real step: (width - 4) / steps
    readonly property int every: Math.max(1, Math.ceil(26 * Theme.textScale / step))

    implicitWidth: 320
    implicitHeight: Theme.touch
    Accessible.role: Accessible.Slider
    Accessible.name: title.text + " " + speed.text
    Accessible.onIncreaseAction: MoveTo(position + 1)
    Accessible.onDecreaseAction: MoveTo(position - 1)

    Label { id: title; visible: false; textKey: "FleetBriefing.Speed" }
    Label {
        id: speed
        visible: false
        textKey: "General.Number.Percent"
        parameters: [bar.speeds[bar.position - 1] ?? ""]
    }
    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: Theme.surface
        border { width: bar.activeFocus ? 2 : 1; color: bar.activeFocus ? Theme.chosen : Theme.hairline }
    }
    Rectangle {
        x: 2
        y: 2
        width: bar.step * bar.position
        height: parent.height - 4
        radius: Theme.controlRadius - 2
        color: Theme.plainFace
    }
    Rectangle {
        x: 2 + bar.step * (bar.position - 1)
        y: 2
        visible: bar.position > 0
        width: bar.step
        height: parent.height - 4
        radius: Math.min(Theme.controlRadius - 2, width / 2)
        color: Theme.chosen
        Behavior on x { NumberAnimation { duration: Theme.quick } }
    }
    Repeater {
        model: bar.speeds
        Figure {
            readonly property bool isHere: index + 1 === bar.position
            x: 2 + (index + 0.5) * bar.step - width / 2
            anchors.verticalCenter: parent.verticalCenter
            visible: isHere || ((bar.steps - 1 - index) % bar.every === 0
                && Math.abs(index + 1 - bar.position) >= bar.every)
            text: modelData
            color: isHere ? Theme.onBright : index < bar.position ? Theme.text : Theme.off
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            Accessible.ignored: true
        }
    }
}
