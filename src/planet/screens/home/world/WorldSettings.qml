import QtQuick
import Zorna.Home
import Zorna.Inputs
import Zorna.Kit

// Stands on the closed sheet as one more of its kind, and scrolls where the screen is too low.
WorldSettingsBase {
    id: settings

    // How high it may be.
    property real room: 400

    signal closed()

    height: Math.min(room, rows.height + rows.y + Theme.large)
    nameField: nameInput
    renameButton: rename
    relocateButton: relocate

    Rectangle {
        anchors { fill: parent; bottomMargin: -Theme.sheetRadius }
        radius: Theme.sheetRadius
        border { width: 1; color: Theme.hairline }
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.raised }
            GradientStop { position: 1; color: Theme.surface }
        }
        MouseArea { anchors.fill: parent; onWheel: {} }
    }
    Flickable {
        anchors.fill: parent
        contentHeight: rows.height + rows.y + Theme.large
        interactive: contentHeight > height
        boundsBehavior: Flickable.StopAtBounds
        clip: interactive

        Column {
            id: rows
            x: (parent.width - width) / 2
            y: Theme.huge + Theme.small
            width: Math.min(parent.width - 2 * Theme.large, Theme.readableWidth)
            spacing: Theme.medium

            Item {
                width: parent.width
                height: nameInput.height

                InputFieldScript {
                    id: nameInput
                    anchors { left: parent.left; right: rename.left; rightMargin: Theme.small }
                    labelKey: "PlanetSettings.Name"
                    maxTextLength: 20
                    field.characterLimit: 20
                }
                WaitableButton {
                    id: rename
                    anchors { right: parent.right; top: parent.top }
                    width: Math.max(100, Math.min(implicitWidth - Theme.huge, parent.width * 0.4))
                    height: 56
                    role: TextButton.Role.Plain
                    textKey: "PlanetSettings.Rename"
                    onClicked: settings.RenamePlanet()
                }
            }
            Repeater {
                model: settings.facts
                Column {
                    width: rows.width
                    spacing: Theme.medium
                    InfoLineView { info: modelData }
                    Rectangle { width: parent.width; height: 1; color: Theme.hairline }
                }
            }
            Row {
                readonly property real half: settings.canAbandon ? (width - spacing) / 2 : width
                width: parent.width
                spacing: Theme.small

                TextButton { id: relocate; width: parent.half; onClicked: settings.RelocateButtonClicked() }
                TextButton {
                    width: parent.half
                    visible: settings.canAbandon
                    role: TextButton.Role.Destructive
                    textKey: "PlanetSettings.GiveUp"
                    onClicked: settings.AbandonCurrentPlanet()
                }
            }
        }
    }
    Pressable {
        id: grip
        anchors { top: parent.top; topMargin: -Theme.medium; horizontalCenter: parent.horizontalCenter }
        width: 120
        height: Theme.touch
        nameKey: "Generic.Close"
        Accessible.name: name
        onClicked: settings.closed()
        Rectangle {
            anchors.centerIn: parent
            width: 36
            height: 4
            radius: 2
            color: grip.pressed || grip.hovered ? Theme.label : Theme.grip
        }
        FocusRing {}
    }
}
