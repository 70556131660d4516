import QtQuick
import Zorna.Cells
import Zorna.Introduction
import Zorna.Kit
import Zorna.Lists

// A line for each task. The open one says what is to be done, and what it brings.
ChapterSelectionEntryBase {
    id: entry

    // In flat windows the task's button stands beside the title, as it would be out of sight below all else.
    property bool flat: false
    // Half of the line is kept for the title.
    readonly property real widestButton: 0.44 * width
    readonly property bool isDone: state === ChapterSelectionEntryBase.Done
    readonly property bool isClaimable: state === ChapterSelectionEntryBase.Claimable
    readonly property bool isOffered: guided || guidable

    implicitHeight: inside.height + (open ? Theme.small : 0)

    // Leads the player through the task, or ends that. While he is being led, the button is quiet: he goes on elsewhere
    // and should not press it by chance.
    component GuideButton: TextButton {
        role: entry.guided ? TextButton.Role.Quiet : TextButton.Role.Main
        textKey: entry.guided ? "Tutorial.General.AbortTask" : "Tutorial.General.ActivateTask"
        busy: entry.busy
        onClicked: entry.Act()
    }

    Card {
        anchors { fill: inside; leftMargin: -Theme.medium; rightMargin: -Theme.medium }
        opacity: entry.open ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    Column {
        id: inside
        width: parent.width

        Item {
            id: head
            width: parent.width
            height: Math.max(56, title.height + Theme.large)
            Accessible.ignored: true

            Pressable {
                anchors.fill: parent
                nameKey: entry.isDone ? "Generic.Done" : ""
                Accessible.name: [title.text, entry.done + " / " + entry.total, name].filter(Boolean).join(", ")
                Accessible.checkable: entry.open
                Accessible.checked: entry.open
                onClicked: entry.ToggleContent()
                FocusRing {}
            }
            TaskRing {
                id: ring
                anchors.verticalCenter: parent.verticalCenter
                visible: !entry.isDone && !entry.isClaimable
                done: entry.done
                total: entry.total
            }
            Rectangle {
                anchors.fill: ring
                visible: !ring.visible
                radius: width / 2
                color: Qt.alpha(entry.isDone ? Theme.good : Theme.warning, 0.16)
                Icon {
                    anchors.centerIn: parent
                    glyph: entry.isDone ? Glyphs.check : Glyphs.gift
                    size: 14
                    color: entry.isDone ? Theme.good : Theme.warning
                }
            }
            Label {
                id: title
                anchors {
                    left: ring.right
                    leftMargin: Theme.large
                    right: claim.visible ? claim.left : guide.visible ? guide.left : steps.left
                    // The light around a button needs room, too.
                    rightMargin: steps.visible ? Theme.small : Theme.large
                    verticalCenter: parent.verticalCenter
                }
                textFormat: Text.PlainText
                text: entry.title
                color: entry.isDone ? Theme.label : Theme.heading
                font.weight: Font.DemiBold
                lineHeight: 1.1
            }
            Figure {
                id: steps
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                visible: !claim.visible && !guide.visible
                text: entry.done + " / " + entry.total
                color: entry.done === entry.total ? Theme.good : Theme.label
                font.pixelSize: Theme.detailSize
            }
            TextButton {
                id: claim
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                width: Math.min(Math.max(84, implicitWidth - Theme.large), entry.widestButton)
                height: Theme.touch
                visible: entry.isClaimable
                role: TextButton.Role.Claim
                textKey: "Tutorial.General.ClaimReward"
                Accessible.name: text + ", " + title.text
                busy: entry.busy
                onClicked: entry.Act()
            }
            GuideButton {
                id: guide
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                width: Math.min(implicitWidth, entry.widestButton)
                height: Theme.touch
                visible: entry.flat && entry.open && entry.isOffered
            }
        }
        VerticalFlyOut {
            width: parent.width
            shown: entry.open
            spacing: Theme.medium

            AvatarNarration { width: parent.width; text: entry.description }
            SubTasks { x: 32 + Theme.large; width: parent.width - x; actions: entry.actions }
            RewardLine { x: 32 + Theme.large; width: parent.width - x; rewards: entry.rewards }
            GuideButton {
                x: entry.guided ? parent.width - width + Theme.medium : 0
                width: entry.guided ? Math.min(implicitWidth - Theme.huge, parent.width) : parent.width
                height: entry.guided ? Theme.touch : implicitHeight
                visible: !entry.flat && entry.isOffered
            }
            Item { width: 1; height: 1 }
        }
    }
}
