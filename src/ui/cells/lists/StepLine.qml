import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// Steps that follow each other, as one line: chapters of a story, tiers of an event, days. A tap opens one. More than
// fit are swiped into sight, the chosen one by itself.
BoundedScrollRect {
    id: path

    // `StepFace` each.
    property var steps: []
    // The id of the chosen step.
    property string current
    // How far the line is filled, in steps.
    property real value: 0
    property real size: 40
    // Whether the texts of the steps are in sight; screen readers tell them anyway.
    property bool named: true
    // The word for what the texts count, for screen readers.
    property string unit
    // The room for the ring around the first and the last step, and for the badge.
    readonly property real edge: 6
    readonly property real share: (width - size - 2 * edge) / Math.max(1, list.count - 1)
    // The steps move a little closer where that keeps all of them in sight.
    readonly property real stride: share >= size + Theme.tiny ? share : size + Theme.medium

    property int shown: -1

    signal chosen(string step)

    // Brings the chosen step into sight, also when the screen is turned or opened again later.
    function show() {
        if (shown >= 0 && line.width > width)
            SetNormalizedPosition(Math.max(0, Math.min(1, (edge + shown * stride
                + size / 2 - width / 2) / (line.width - width))), 0)
    }

    onWidthChanged: Qt.callLater(show)
    onVisibleChanged: Qt.callLater(show)
    clip: line.width > width + 1
    horizontal: true
    vertical: false
    implicitWidth: 320
    implicitHeight: line.height
    content: Item {
        id: line
        width: path.size + path.stride * Math.max(0, list.count - 1) + 2 * path.edge
        height: path.size + 2 * path.edge + (path.named ? Theme.detailSize + Theme.medium - path.edge : 0)

        Rectangle {
            x: path.edge + path.size / 2
            y: path.edge + path.size / 2 - 1
            width: path.stride * Math.max(0, list.count - 1)
            height: 2
            color: Theme.hairline
        }
        Rectangle {
            x: path.edge + path.size / 2
            y: path.edge + path.size / 2 - 1
            width: path.stride * Math.min(path.value, list.count - 1)
            height: 2
            color: Theme.good
        }
        Label { id: done; visible: false; textKey: "Generic.Done" }
        Label { id: claim; visible: false; textKey: "Tutorial.General.ClaimReward" }
        Repeater {
            id: list
            // The steps stay when their state changes, as screen readers stand on them.
            model: path.steps.length

            Pressable {
                id: step

                readonly property var face: path.steps[index]
                readonly property bool isCurrent: face.id === path.current
                readonly property bool isDone: face.done
                readonly property bool isClaimable: face.claimable

                x: path.edge + index * path.stride
                y: path.edge
                width: path.size
                height: path.size
                Accessible.name: [(index + 1) + " / " + list.count, (face.text + " " + path.unit).trim(),
                    isDone ? done.text : "", isClaimable || face.badge ? claim.text : "", face.badge].filter(Boolean)
                    .join(", ")
                Accessible.checkable: true
                Accessible.checked: isCurrent
                onClicked: path.chosen(face.id)
                onIsCurrentChanged: if (isCurrent) {
                    path.shown = index
                    Qt.callLater(path.show)
                }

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
                    Figure {
                        anchors.centerIn: parent
                        visible: !step.isDone && !step.isClaimable
                        text: index + 1
                        color: step.isCurrent ? Theme.heading : step.face.locked ? Theme.off : Theme.label
                    }
                }
                Badge {
                    anchors { left: parent.right; leftMargin: -12; top: parent.top; topMargin: -6 }
                    visible: text
                    text: step.face.badge
                }
                Figure {
                    anchors { horizontalCenter: parent.horizontalCenter; top: parent.bottom; topMargin: 9 }
                    visible: path.named
                    width: path.stride - Theme.tiny
                    horizontalAlignment: Text.AlignHCenter
                    text: step.face.text
                    color: step.isClaimable ? Theme.warning : step.isCurrent ? Theme.heading : Theme.label
                    font.pixelSize: Theme.detailSize
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: 9
                }
            }
        }
    }
}
