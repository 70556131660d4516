import QtQuick
import Zorna.Cells
import Zorna.Inputs
import Zorna.Kit
import Zorna.Navigation
import Zorna.Unions

UnionModal {
    id: modal

    frame: look
    nameInput: name
    selectionHeader: header
    searchInput: search
    searchButton: find
    saveButton: save

    ModalFrame {
        id: look
        buttons: [
            WaitableButton {
                id: save
                textKey: modal.isUnknown ? "Generic.Retry" : "UnionModal.Save"
                reasonKey: "Reason.NameUnion"
                onClicked: modal.Save()
            }
        ]

        InputFieldScript { id: name; width: parent.width; labelKey: "UnionModal.Name"; field.characterLimit: 20 }
        Item {
            width: parent.width
            height: search.height

            InputFieldScript {
                id: search
                anchors { left: parent.left; right: find.left; rightMargin: Theme.small }
                labelKey: "UnionModal.Search"
            }
            WaitableButton {
                id: find
                anchors { right: parent.right; top: parent.top }
                width: Math.min(implicitWidth, parent.width * 0.4)
                height: 56
                role: TextButton.Role.Plain
                textKey: "Generic.Search"
                onClicked: modal.Search()
            }
        }
        Column {
            width: parent.width

            Label { id: header; width: parent.width; color: Theme.label; font.pixelSize: Theme.detailSize }
            Repeater {
                id: each
                model: modal.members.length
                Pressable {
                    id: row

                    readonly property var member: modal.members[index]

                    width: parent.width
                    height: person.height
                    job: member.person.name + member.selected
                    interactable: member.interactable
                    reasonKey: "Reason.UnionFull"
                    opacity: interactable || member.selected ? 1 : 0.5
                    Accessible.role: Accessible.CheckBox
                    Accessible.checked: member.selected
                    Accessible.name: person.Accessible.name
                    onClicked: modal.Toggle(index)

                    FocusRing {}
                    PersonRow {
                        id: person
                        width: parent.width
                        person: row.member.person
                        last: index === each.count - 1
                        Accessible.ignored: true
                        Icon {
                            glyph: row.member.selected ? Glyphs.success : Glyphs.circle
                            size: Theme.headingSize
                            color: row.member.selected ? (row.interactable ? Theme.chosen : Theme.good) : Theme.hairline
                        }
                    }
                }
            }
        }
    }
}
