import QtQuick
import Zorna.Kit
import Zorna.Navigation

GenericInputTextModal {
    id: modal

    frame: look
    descriptionText: description
    inputField: input
    yesButton: yes
    noButton: no

    ModalFrame {
        id: look
        showCloseButton: false
        buttons: [
            TextButton { id: no; textKey: "Generic.Cancel" },
            TextButton {
                id: yes
                textKey: "Generic.Ok"
                role: TextButton.Role.Main
                waiting: modal.busy && !interactable
            }
        ]
        Label { id: description; width: parent.width; visible: false }
        Rectangle {
            width: parent.width
            height: 6 * Theme.textSize + 2 * Theme.large
            radius: Theme.controlRadius
            color: Theme.surface
            border.width: input.activeFocus ? 2 : 1
            border.color: input.activeFocus ? Theme.chosen : Theme.hairline

            Flickable {
                id: scroll
                anchors { fill: parent; margins: Theme.medium }
                contentHeight: input.height
                boundsBehavior: Flickable.StopAtBounds
                clip: true

                TextEdit {
                    id: input
                    width: scroll.width
                    height: Math.max(implicitHeight, scroll.height)
                    focus: true
                    activeFocusOnTab: true
                    wrapMode: TextEdit.Wrap
                    textFormat: TextEdit.PlainText
                    selectByMouse: true
                    color: Theme.heading
                    selectionColor: Theme.chosen
                    selectedTextColor: Theme.onBright
                    font.family: Theme.fontFamily
                    font.pixelSize: Theme.textSize
                    Accessible.role: Accessible.EditableText
                    Accessible.name: description.text
                    // The line that is written stays in sight.
                    onCursorRectangleChanged: scroll.contentY = Math.max(cursorRectangle.y + cursorRectangle.height - scroll.height,
                                                                         Math.min(scroll.contentY, cursorRectangle.y))
                }
            }
        }
    }
}
