import QtQuick
import Zorna.Kit

// Steps that follow each other, as one line: chapters of a story, tiers of an event. A tap opens one.
Item {
    id: path

    // `StepFace` each.
    property alias steps: list.model
    property int current: 0
    // How far the line is filled, in steps.
    property real value: 0
    property real size: 40
    readonly property real stride: (width - size) / Math.max(1, list.count - 1)

    signal chosen(int step)

    implicitHeight: size + Theme.detailSize + Theme.medium

    Rectangle { x: path.size / 2; y: path.size / 2 - 1; width: parent.width - path.size; height: 2; color: Theme.hairline }
    Rectangle { x: path.size / 2; y: path.size / 2 - 1; width: path.stride * path.value; height: 2; color: Theme.good }
    Repeater {
        id: list

        Pressable {
            id: step

            readonly property bool isCurrent: index === path.current
            readonly property bool isDone: modelData.done
            readonly property bool isClaimable: modelData.claimable

            x: index * path.stride
            width: path.size
            height: path.size
            Accessible.name: (index + 1) + " " + modelData.text
            onClicked: path.chosen(index)

            Rectangle {
                anchors { fill: parent; margins: -5 }
                visible: step.isCurrent || step.activeFocus
                radius: width / 2
                color: "transparent"
                border { width: 2; color: Theme.chosen }
            }
            Rectangle {
                anchors.fill: parent
                radius: width / 2
                color: step.isClaimable ? Theme.claimFace : Theme.surface
                border { width: step.isClaimable ? 0 : 1; color: step.isDone ? Theme.good : Theme.hairline }
                Icon {
                    anchors.centerIn: parent
                    visible: step.isDone || step.isClaimable
                    glyph: step.isDone ? Glyphs.check : Glyphs.gift
                    size: Math.round(path.size * 0.36)
                    color: step.isDone ? Theme.good : Theme.onBright
                }
                Figure { anchors.centerIn: parent; visible: !step.isDone && !step.isClaimable; text: index + 1; color: step.isCurrent ? Theme.heading : Theme.label }
            }
            Badge { anchors { left: parent.right; leftMargin: -12; top: parent.top; topMargin: -6 } visible: text; text: modelData.badge }
            Figure {
                anchors { horizontalCenter: parent.horizontalCenter; top: parent.bottom; topMargin: 9 }
                text: modelData.text
                color: step.isClaimable ? Theme.warning : step.isCurrent ? Theme.heading : Theme.label
                font.pixelSize: Theme.detailSize
            }
        }
    }
}
