import QtQuick
import Zorna.Cells
import Zorna.Introduction
import Zorna.Kit
import Zorna.Lists
import Zorna.Scrolling

ChapterSelectionPanel {
    id: view

    readonly property real edge: Math.max(Theme.huge, Theme.edgeOf(width))
    readonly property bool hasTasks: tasks > 0

    entry: ChapterSelectionEntry { width: list.width; flat: view.height < 360 }
    entries: list
    claimButton: claim

    component ChapterRewards: Column {
        spacing: Theme.small
        Caption { textKey: "Tutorial.WholeChapter" }
        RewardLine { width: parent.width; rewards: view.rewards }
    }

    Shade {}
    StepLine {
        id: path
        anchors {
            left: parent.left
            right: parent.right
            top: parent.top
            leftMargin: view.edge - 6
            rightMargin: view.edge - 6
            topMargin: Theme.small
        }
        visible: view.hasTasks
        steps: view.chapters
        current: view.current
        value: view.chaptersDone
        onChosen: step => view.UpdateChapter(step)
    }
    BoundedScrollRect {
        id: scroll
        anchors {
            left: parent.left
            right: parent.right
            top: path.bottom
            bottom: dock.visible ? dock.top : parent.bottom
        }
        visible: view.hasTasks
        clip: true
        content: Column {
            width: scroll.width
            bottomPadding: Theme.large

            Title {
                x: view.edge
                width: parent.width - 2 * x
                bottomPadding: Theme.small
                textFormat: Text.PlainText
                text: view.title
                lineHeight: 1.1
            }
            Column { id: list; x: view.edge; width: parent.width - 2 * x }
            ChapterRewards {
                x: view.edge
                width: parent.width - 2 * x
                visible: !dock.visible
                topPadding: Theme.medium
            }
        }
        ScrollBar {}
    }
    Dock {
        id: dock
        // On small phones the tasks need the room of the dock until the chapter's rewards can be claimed. What these
        // are stands below the tasks then.
        visible: view.hasTasks && (view.height > 560 * Theme.textScale || view.claimable)

        Item {
            width: parent.width
            height: Math.max(whole.height, ring.height)

            ChapterRewards {
                id: whole
                anchors {
                    left: parent.left
                    right: ring.left
                    rightMargin: Theme.medium
                    verticalCenter: parent.verticalCenter
                }
            }
            TaskRing {
                id: ring
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                width: 48
                height: 48
                line: 4
                color: Theme.good
                done: view.tasksDone
                total: view.tasks
                Label { id: word; visible: false; textKey: "Events.Tasks" }
                Figure {
                    anchors.centerIn: parent
                    visible: !view.done
                    Accessible.name: word.text + " " + text
                    text: view.tasksDone + "/" + view.tasks
                    color: Theme.heading
                    font.pixelSize: Theme.detailSize
                }
                Icon {
                    anchors.centerIn: parent
                    visible: view.done
                    glyph: Glyphs.check
                    size: Theme.large
                    color: Theme.good
                }
            }
        }
        TextButton {
            id: claim
            width: parent.width
            visible: view.claimable
            role: TextButton.Role.Claim
            textKey: "Tutorial.General.CollectAllRewards"
        }
    }
    BusyDots { anchors.centerIn: parent; visible: view.loading && !view.hasTasks }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: !view.loading && !view.hasTasks
        failed: view.failed
        sign: Glyphs.tasks
        titleKey: "Tutorial.Empty"
        onRetried: view.Reload()
    }
}
