import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Widgets

// The modal with the list of widgets. A grey plus means that there is no more room for a widget of that size.
WidgetSelectionModal {
    id: modal

    frame: look
    overview: shown

    component Size: Pressable {
        id: size
        property int filter
        property alias label: caption
        readonly property bool isChosen: modal.filter === filter

        height: Theme.touch
        Accessible.role: Accessible.RadioButton
        Accessible.name: caption.text
        Accessible.checked: isChosen
        onClicked: modal.filter = filter

        PressableFace {
            radius: height / 2
            color: size.isChosen ? Theme.chosenFace : size.hovered ? Theme.hoverLight : "transparent"
        }
        Figure {
            id: caption
            anchors {
                left: parent.left
                right: parent.right
                margins: Theme.tiny
                verticalCenter: parent.verticalCenter
            }
            horizontalAlignment: Text.AlignHCenter
            color: size.isChosen ? Theme.heading : Theme.label
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 9
            elide: Text.ElideNone
        }
    }

    ModalFrame {
        id: look
        gap: Theme.medium
        titleSize: width < 350 ? Theme.headingSize : Theme.dialogTitleSize
        leftGlyph: modal.showsHelp ? Glyphs.back : Glyphs.help
        leftNameKey: modal.showsHelp ? "Generic.Back" : "Widgets.Help"
        buttons: TextButton {
            visible: !modal.showsHelp
            textKey: "Widgets.Reset"
            interactable: modal.canReset
            reasonKey: "Reason.AsAtStart"
            onClicked: modal.OnResetClicked()
        }

        Column {
            width: parent.width
            visible: modal.showsHelp
            spacing: Theme.large

            Repeater {
                model: ["Widgets.Help.Full", "Widgets.Help.Compact", "Widgets.Help.Arrange"]
                Label { width: parent.width; textKey: modelData }
            }
        }
        Column {
            width: parent.width
            visible: !modal.showsHelp
            spacing: Theme.medium

            WidgetOverview { id: shown; width: parent.width }
            Rectangle {
                width: parent.width
                height: Theme.touch
                radius: height / 2
                color: Theme.surface
                border { width: 1; color: Theme.hairline }

                Row {
                    anchors.fill: parent
                    Size { width: parent.width * 0.24; filter: WidgetSelectionModal.Both; label.textKey: "General.All" }
                    Size {
                        width: parent.width * 0.38
                        filter: WidgetSelectionModal.Full
                        label.textKey: "Widgets.Full"
                        label.parameters: [modal.fullCount, 4]
                    }
                    Size {
                        width: parent.width * 0.38
                        filter: WidgetSelectionModal.Compact
                        label.textKey: "Widgets.Compact"
                        label.parameters: [modal.compactCount, 4]
                    }
                }
            }
            Column {
                id: rows
                width: parent.width

                Repeater {
                    model: modal.widgets.length
                    Item {
                        id: row
                        readonly property var kind: modal.widgets[index]
                        readonly property bool isMarked: modal.focused === index

                        visible: kind.isAskedFor
                        width: rows.width
                        height: Math.max(56, texts.height + Theme.large)
                        Binding {
                            target: look
                            property: "focusedPlace"
                            value: rows.y + row.y + row.height / 2
                            when: row.isMarked
                        }

                        Rectangle {
                            anchors { fill: parent; leftMargin: -Theme.small; rightMargin: -Theme.small }
                            visible: row.isMarked
                            radius: Theme.controlRadius
                            color: Theme.plainFace
                        }
                        // The sign stands in the shape that the widget has on the home screen.
                        Item {
                            id: sign
                            anchors.verticalCenter: parent.verticalCenter
                            width: 30
                            height: 20
                            Rectangle {
                                anchors.centerIn: parent
                                width: row.kind.isFull ? parent.width : height
                                height: parent.height
                                radius: Theme.small
                                color: !row.kind.isThere ? "transparent"
                                    : row.isMarked ? Theme.chosenFace : Theme.plainFace
                                border { width: row.kind.isThere ? 0 : 1; color: Theme.hairline }
                            }
                            Sprite {
                                anchors.centerIn: parent
                                name: row.kind.sprite
                                size: 16
                                color: row.kind.isThere ? Theme.chosen : Theme.text
                            }
                        }
                        Column {
                            id: texts
                            anchors {
                                left: sign.right
                                leftMargin: Theme.small
                                right: toggle.left
                                rightMargin: Theme.tiny
                                verticalCenter: parent.verticalCenter
                            }
                            spacing: Theme.tiny

                            Label {
                                id: name
                                width: parent.width
                                textKey: row.kind.nameKey
                                color: Theme.heading
                                font.weight: Font.DemiBold
                                lineHeight: 1.1
                            }
                            Label {
                                width: parent.width
                                textKey: row.kind.descriptionKey
                                color: Theme.label
                                font.pixelSize: Theme.detailSize
                                lineHeight: 1.1
                            }
                            Pressable {
                                id: officer
                                visible: row.kind.officer
                                interactable: !row.kind.isFulfilled
                                reasonKey: "Reason.HaveOfficer"
                                width: parent.width
                                height: Theme.touch
                                Accessible.name: hired.text
                                onClicked: modal.ShowOfficers()
                                Sprite {
                                    id: rank
                                    anchors.verticalCenter: parent.verticalCenter
                                    name: row.kind.officer
                                    size: 16
                                    color: row.kind.isFulfilled ? Theme.warning : Theme.off
                                }
                                Label {
                                    id: hired
                                    anchors {
                                        left: rank.right
                                        leftMargin: 6
                                        right: parent.right
                                        verticalCenter: parent.verticalCenter
                                    }
                                    textKey: row.kind.isFulfilled ? "Widgets.OfficerIsThere"
                                        : "Widgets.OfficerIsMissing"
                                    color: row.kind.isFulfilled ? Theme.label : Theme.chosen
                                    font.pixelSize: Theme.detailSize
                                    lineHeight: 1
                                }
                            }
                        }
                        Pressable {
                            id: toggle
                            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                            width: 48
                            height: Theme.touch
                            nameKey: row.kind.isThere ? "Widgets.Remove" : "Widgets.Add"
                            job: nameKey
                            Accessible.name: toggle.name + ", " + name.text
                            onClicked: modal.Toggle(row.kind.id)

                            PressableFace {
                                anchors { topMargin: 4; bottomMargin: 4 }
                                radius: height / 2
                                color: !row.kind.isThere && row.kind.hasRoom ? Theme.plainFace : toggle.pressed
                                    || toggle.hovered ? Theme.hoverLight : "transparent"
                            }
                            Icon {
                                anchors.centerIn: parent
                                glyph: row.kind.isThere ? Glyphs.close : Glyphs.add
                                size: 14
                                color: row.kind.isThere ? Theme.label : row.kind.hasRoom ? Theme.chosen : Theme.off
                            }
                        }
                    }
                }
            }
        }
    }
}
