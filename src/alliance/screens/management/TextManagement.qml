import QtQuick
import Zorna.Alliance
import Zorna.Forms
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists

TextManagementBase {
    id: view

    internalText: news.form
    externalText: about.form
    applicationText: applying.form

    component Text: Column {
        id: section

        property alias titleKey: fold.titleKey
        property alias open: fold.open
        readonly property alias form: form
        // The player has closed the text with "Cancel" and not gone on with it.
        property bool cancelled: false
        // The alliance's management is in sight, whichever of its pages.
        readonly property bool managed: view.parent?.visible ?? false
        signal discarded

        onOpenChanged: if (open) cancelled = false
        width: parent?.width ?? 0
        onManagedChanged: if (!managed && cancelled) discarded()

        Collapsible {
            id: fold
            width: parent.width
            head.group: one

            FormBase {
                id: form
                width: fold.width
                implicitHeight: editor.height
                button: save

                Column {
                    id: editor
                    width: parent.width
                    spacing: Theme.small
                    bottomPadding: Theme.large

                    PlainInput {
                        id: text
                        width: parent.width
                        field {
                            multiline: true
                            lines: 9
                            nameKey: fold.titleKey
                            onTextChanged: section.cancelled = false
                        }
                    }
                    RemainingTextCharacterLimiter { width: parent.width; inputField: text.field }
                    Row {
                        width: parent.width
                        spacing: Theme.medium
                        TextButton {
                            width: (parent.width - parent.spacing) / 3
                            visible: save.visible
                            role: TextButton.Role.Neutral
                            textKey: "Generic.Cancel"
                            interactable: !save.busy
                            onClicked: { fold.open = false; section.cancelled = true }
                        }
                        TextButton {
                            id: save
                            width: (parent.width - parent.spacing) * 2 / 3
                            role: TextButton.Role.Main
                            textKey: "General.Save"
                        }
                    }
                }
            }
        }
        Rectangle { width: parent.width; height: 1; color: Theme.hairline }
    }

    ToggleGroup { id: one; allowSwitchOff: true }
    SettingsPage {
        Text { id: news; titleKey: "LOCA_NETWORK_TEXT_INTERN"; onDiscarded: view.DiscardInternal() }
        Text { id: about; titleKey: "LOCA_NETWORK_TEXT_EXTERN"; open: false; onDiscarded: view.DiscardExternal() }
        Text {
            id: applying
            titleKey: "LOCA_NETWORK_TEXT_APPLICATION"
            open: false
            onDiscarded: view.DiscardApplication()
        }
    }
}
