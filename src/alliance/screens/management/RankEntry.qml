import QtQuick
import Zorna.Alliance
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists

// A rank in the list. While it is closed, its rights stand as signs under those of the other ranks.
RankEntryBase {
    id: entry

    input: input
    saveButton: save
    implicitHeight: rows.height

    Column {
        id: rows
        width: parent.width

        Pressable {
            id: head
            width: parent.width
            height: title.height + signs.height + 3 * Theme.medium
            visible: !entry.open
            Accessible.name: entry.name
            onClicked: entry.ToggleDetails()

            FocusRing {}
            Label {
                id: title
                y: Theme.medium
                width: Math.min(implicitWidth, parent.width - 60)
                text: entry.name
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1.1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
            Icon {
                anchors { left: title.right; leftMargin: Theme.small; verticalCenter: title.verticalCenter }
                visible: entry.fixed
                glyph: Glyphs.locked
                size: 12
                color: Theme.off
            }
            Icon {
                anchors { right: parent.right; verticalCenter: title.verticalCenter }
                glyph: Glyphs.fold
                size: Theme.textSize
            }
            Row {
                id: signs
                anchors { top: title.bottom; topMargin: Theme.medium }
                width: parent.width
                Repeater {
                    model: entry.rights
                    Item {
                        width: signs.width / entry.rights.length
                        height: 20
                        Icon {
                            anchors.verticalCenter: parent.verticalCenter
                            visible: modelData.given
                            glyph: modelData.glyph
                            size: 16
                            color: Theme.chosen
                        }
                        Rectangle {
                            x: 6
                            anchors.verticalCenter: parent.verticalCenter
                            visible: !modelData.given
                            width: 4
                            height: 4
                            radius: 2
                            color: Theme.grip
                        }
                    }
                }
            }
        }
        VerticalFlyOut {
            width: parent.width
            shown: entry.open
            spacing: Theme.medium

            Item {
                width: parent.width
                height: input.height + Theme.medium
                PlainInput {
                    id: input
                    y: Theme.medium
                    width: parent.width - fold.width
                    labelKey: "Alliance.Management.Rank.Name"
                }
                IconButton {
                    id: fold
                    anchors.right: parent.right
                    y: input.y + 6
                    background: "transparent"
                    color: Theme.label
                    glyph: Glyphs.up
                    glyphSize: Theme.detailSize
                    nameKey: "Generic.Close"
                    interactable: !save.busy
                    onClicked: entry.ToggleDetails()
                }
            }
            RightsGrid {
                width: parent.width
                rights: entry.open ? entry.rights : []
                fixed: entry.fixed
                onToggled: option => entry.ToggleRight(option)
            }
            Row {
                width: parent.width
                spacing: Theme.small
                bottomPadding: Theme.large
                TextButton {
                    id: remove
                    visible: !entry.fixed
                    width: parent.width * 0.32
                    role: TextButton.Role.Destructive
                    textKey: "Alliance.Management.Rank.Delete"
                    interactable: !save.busy
                    onClicked: entry.OnDeleteButtonClicked()
                }
                TextButton {
                    id: save
                    width: parent.width - (remove.visible ? remove.width + parent.spacing : 0)
                    role: TextButton.Role.Main
                    textKey: "General.Save"
                    interactable: entry.modified && entry.named
                    reasonKey: entry.named ? "Reason.NothingToSave" : "Reason.WriteFirst"
                    onClicked: entry.OnSaveButtonClicked()
                }
            }
        }
        Rectangle { width: parent.width; height: 1; color: Theme.hairline }
    }
}
