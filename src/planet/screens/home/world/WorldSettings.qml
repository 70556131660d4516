import QtQuick
import Zorna.Home
import Zorna.Inputs
import Zorna.Kit
import Zorna.Marks
import Zorna.Scrolling

// The content of the planet's sheet. It scrolls where the screen is too low.
WorldSettingsBase {
    id: settings

    // The greatest height of the content.
    property real room: 400
    readonly property bool isRenamed: nameInput.field.text && nameInput.field.text !== planetName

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
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        clip: longer
        ScrollBar {}
        content: Item {
            width: scroll.width
            height: rows.height + rows.y + Theme.large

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
                        field { characterLimit: 20; selectsAll: true }
                    }
                    // The introduction marks the field first, and the button once there is a name.
                    Item {
                        width: nameInput.width
                        height: nameInput.field.height
                        ActionHighlighter {
                            actions: ["rename_space_object"]
                            active: !settings.isRenamed && !settings.hasSent
                        }
                    }
                    WaitableButton {
                        id: rename
                        anchors { right: parent.right; top: parent.top }
                        width: Math.max(100, Math.min(implicitWidth - Theme.huge, parent.width * 0.4))
                        height: 56
                        role: TextButton.Role.Plain
                        textKey: "PlanetSettings.Rename"
                        onClicked: settings.RenamePlanet()

                        ActionHighlighter { actions: ["rename_space_object"]; active: settings.isRenamed }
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
                Grid {
                    // Both buttons stand beside each other, with their texts in two lines at worst.
                    readonly property bool isRow: settings.canAbandon
                        && (Math.max(relocate.implicitWidth, abandon.implicitWidth) - 2 * Theme.huge) / 1.6 + Theme.huge
                            <= (width - spacing) / 2
                    readonly property real place: isRow ? (width - spacing) / 2 : width

                    width: parent.width
                    columns: isRow ? 2 : 1
                    spacing: Theme.small

                    TextButton {
                        id: relocate
                        width: parent.place
                        onClicked: settings.RelocateButtonClicked()
                    }
                    TextButton {
                        id: abandon
                        width: parent.place
                        visible: settings.canAbandon
                        role: TextButton.Role.Destructive
                        textKey: "PlanetSettings.GiveUp"
                        onClicked: settings.AbandonCurrentPlanet()
                    }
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
        DragHandler {
            target: null
            xAxis.enabled: false
            // A tap may roll that far.
            dragThreshold: Theme.touch / 2
            onActiveTranslationChanged: if (settings.visible && activeTranslation.y > Theme.touch) settings.closed()
        }
    }
}
