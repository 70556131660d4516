import QtQuick
import Zorna.Kit

// The button that saves, at the end of a page with settings. It comes when there is something to save, and covers
// nothing while there is none. What is above it leaves it `space`.
Item {
    id: bar

    readonly property alias save: save
    readonly property alias discard: discard
    // The bar stays in sight, and its button is off before a change.
    property bool lasting: false
    property bool changed: false
    readonly property real space: visible ? height : 0

    anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
    height: row.height + Theme.huge + Theme.large + Theme.bottomRoom
    visible: lasting || changed

    // A shade in which a world behind the bar sinks into the dark.
    Rectangle {
        anchors { fill: parent; topMargin: -2 * Theme.vast }
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0) }
            GradientStop { position: 0.6; color: Theme.space }
        }
    }
    Row {
        id: row
        x: Theme.edgeOf(parent.width)
        y: Theme.huge
        width: parent.width - 2 * x
        spacing: Theme.medium

        TextButton {
            id: discard
            width: Math.max(implicitWidth, (parent.width - parent.spacing) / 3)
            visible: !bar.lasting
            role: TextButton.Role.Neutral
            textKey: "Settings.Discard"
            interactable: !save.busy
        }
        TextButton {
            id: save
            width: parent.width - (discard.visible ? discard.width + parent.spacing : 0)
            role: TextButton.Role.Main
            textKey: "General.Save"
            reasonKey: bar.changed || !bar.lasting ? "Generic.OneMoment" : "Reason.NothingToSave"
        }
    }
}
