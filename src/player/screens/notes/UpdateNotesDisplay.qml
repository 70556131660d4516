import QtQuick
import Zorna.Choices
import Zorna.Inputs
import Zorna.Kit
import Zorna.Notes

// A sheet of paper: the subject, a line, the text. Priority and "Save" ride above the keyboard.
UpdateNotesDisplayBase {
    id: display

    property real edge: Theme.huge

    subject: subject
    text: text
    priority: priority
    saveButton: save

    InputFieldBase {
        id: subject
        x: display.edge
        y: Theme.large
        width: parent.width - 2 * x
        height: Math.max(Theme.touch, title.implicitHeight)
        editor: title

        LineEditor {
            id: title
            anchors.fill: parent
            verticalAlignment: TextInput.AlignVCenter
            font { pixelSize: Theme.dialogTitleSize; bold: true }
            leadsOn: words.editor.text === ""
            name: subjectHint.text
        }
        Label {
            id: subjectHint
            anchors { fill: parent }
            verticalAlignment: Text.AlignVCenter
            visible: !title.text && !title.preeditText
            textKey: "Notes.Subject"
            color: Theme.label
            font { pixelSize: Theme.dialogTitleSize; bold: true }
            Accessible.ignored: true
        }
    }
    Rectangle {
        id: line
        x: display.edge
        anchors { top: subject.bottom; topMargin: Theme.small }
        width: parent.width - 2 * x
        height: 1
        color: Theme.hairline
    }
    InputFieldBase {
        id: text
        x: display.edge
        anchors { top: line.bottom; topMargin: Theme.large }
        anchors { bottom: more.visible ? more.top : keep.top; bottomMargin: Theme.small }
        width: parent.width - 2 * x
        editor: words.editor

        TextAreaEditor { id: words; anchors.fill: parent; Accessible.name: textHint.text }
        Label {
            id: textHint
            width: parent.width
            visible: !words.editor.text && !words.editor.preeditText
            textKey: "Notes.Text"
            color: Theme.label
            Accessible.ignored: true
        }
    }
    Label {
        id: more
        x: display.edge
        anchors { bottom: keep.top; bottomMargin: Theme.small }
        width: parent.width - 2 * x
        visible: text.hasMore
        textKey: "Generic.TextGoesOn"
        color: Theme.label
        font.pixelSize: Theme.detailSize
        lineHeight: 1.1
    }
    Item {
        id: keep
        anchors { left: parent.left; right: parent.right; bottom: foot.top; bottomMargin: Theme.small }
        height: display.changed ? back.height : 0
        visible: display.changed
        Label {
            anchors { left: parent.left; leftMargin: display.edge; right: back.left; rightMargin: Theme.small }
            height: back.height
            verticalAlignment: Text.AlignVCenter
            textKey: "Notes.Unsaved"
            color: Theme.warning
            font.pixelSize: Theme.detailSize
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.labelSize
            lineHeight: 1
            wrapMode: Text.WordWrap
        }
        TextButton {
            id: back
            anchors { right: parent.right; rightMargin: display.edge - Theme.medium }
            width: Math.min(implicitWidth, parent.width * 0.6)
            height: Theme.touch
            role: TextButton.Role.Quiet
            textKey: "Notes.Discard"
            interactable: !save.busy
            onClicked: display.Discard()
        }
    }
    Row {
        id: foot
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.large }
        width: parent.width - 2 * Theme.edgeOf(parent.width, 1.2)
        spacing: Theme.medium
        DataDropdown {
            id: priority
            width: (parent.width - parent.spacing) / 2
            anchors.verticalCenter: parent.verticalCenter
            field.nameKey: "Notes.Priority"
        }
        WaitableButton {
            id: save
            width: (parent.width - parent.spacing) / 2
            textKey: "General.Save"
            onClicked: display.Save()
        }
    }
}
