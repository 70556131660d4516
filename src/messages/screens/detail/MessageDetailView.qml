import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages
import Zorna.Navigation
import Zorna.Scrolling

MessageDetail {
    id: view

    readonly property real edge: Theme.edgeOf(width)
    readonly property bool isWide: Theme.isOnItsSide(view)
    // Messages in the trash have no neighbours to turn to.
    readonly property bool isInList: report.look && !trashed

    stage: stage
    scroll: scroll

    Shade { opacity: 0.8 }
    PanelSlot {
        id: stage
        anchors { fill: parent; bottomMargin: dock.space }

        BoundedScrollRect {
            id: scroll
            anchors.fill: parent
            clip: true
            content: Item {
                width: scroll.width
                height: body.height + Theme.medium + Theme.large
                Loader {
                    id: body
                    x: view.edge
                    y: Theme.medium
                    width: parent.width - 2 * x
                    sourceComponent: ({ combat, espionage, plain, row })[view.report.look] ?? null
                }
            }
            ScrollBar {}
        }
    }
    Component { id: row; RowReport { message: view.report.row } }
    Component { id: plain; PlainReport { report: view.report.plain } }
    Component { id: combat; CombatReport { report: view.report.combat; panel: view } }
    Component { id: espionage; EspionageReport { report: view.report.espionage } }
    EmptyPlace {
        anchors.centerIn: stage
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: !view.report.look
        sign: Glyphs.messageOpen
        titleKey: "Messages.Gone"
        textKey: "Messages.Gone.Text"
    }

    component BarSign: IconButton { background: "transparent"; color: Theme.text }
    Dock {
        id: dock
        widest: view.isWide ? width : Theme.readableWidth

        Grid {
            id: controls
            readonly property real share: view.isWide && buttons.visible ? (parent.width - columnSpacing) / 2
                : parent.width
            columns: view.isWide && buttons.visible ? 2 : 1
            layoutDirection: Qt.RightToLeft
            verticalItemAlignment: Grid.AlignVCenter
            rowSpacing: Theme.tiny
            columnSpacing: Theme.huge

            ReportButtons {
                id: buttons
                width: controls.share
                visible: commands.length
                commands: view.commands
                onChosen: index => view.Do(index)
            }
            Item {
                width: controls.share
                height: Theme.touch
                BarSign {
                    visible: view.isInList
                    glyph: Glyphs.back
                    nameKey: "Messages.Previous"
                    interactable: view.hasNewer
                    reasonKey: view.newest ? "Reason.NewestMessage" : ""
                    onClicked: view.ShowNewer()
                }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: (parent.width - 6 * Theme.touch) / 5
                    BarSign {
                        visible: view.canBeKept
                        glyph: Glyphs.star
                        color: view.favourite ? Theme.warning : Theme.text
                        nameKey: "Messages.Favourite"
                        Accessible.checkable: true
                        Accessible.checked: view.favourite
                        onClicked: view.ToggleFavourite()
                    }
                    BarSign {
                        visible: view.canBeKept
                        glyph: Glyphs.share
                        nameKey: "Messages.Share"
                        onClicked: view.Share()
                    }
                    BarSign {
                        visible: view.hasKey
                        glyph: Glyphs.key
                        nameKey: "Messages.CopyKey"
                        onClicked: view.CopyKey()
                    }
                    BarSign {
                        visible: view.report.look
                        busy: view.trashing
                        glyph: Glyphs.trash
                        color: view.trashed ? Theme.hostile : Theme.text
                        nameKey: view.trashed ? "Generic.Delete" : "Messages.Trash"
                        onClicked: view.Trash()
                    }
                }
                BarSign {
                    anchors.right: parent.right
                    visible: view.isInList
                    glyph: Glyphs.forward
                    nameKey: "Messages.Next"
                    interactable: view.hasOlder
                    reasonKey: view.oldest ? "Reason.OldestMessage" : ""
                    onClicked: view.ShowOlder()
                }
            }
        }
    }
}
