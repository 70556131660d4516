import QtQuick
import Zorna.Achievements
import Zorna.Kit

// A title and how it is earned. One that the player has can be worn; the worn one is lit.
Pressable {
    id: row

    property taskFace task
    property real edge: Theme.vast
    signal starPressed()
    signal wearPressed()

    implicitHeight: column.height + 2 * 14
    Accessible.role: Accessible.ListItem
    Accessible.name: [row.task.title, name.text, row.task.description, amount.text].filter(Boolean).join(", ")
        .replace(/<[^>]*>/g, "")

    Rectangle {
        anchors {
            fill: parent
            leftMargin: row.edge - Theme.large
            rightMargin: row.edge - Theme.large
            topMargin: 2
            bottomMargin: 2
        }
        visible: row.task.worn || row.pressed || row.hovered || row.activeFocus
        radius: Theme.cardRadius
        color: row.task.worn ? Theme.plainFace : Theme.hoverLight
        border { width: row.task.worn ? 1 : 0; color: Theme.chosen }
    }
    RewardImage { id: disc; x: row.edge; anchors.verticalCenter: parent.verticalCenter; task: row.task }
    Column {
        id: column
        anchors { left: disc.right; leftMargin: 14; right: parent.right; rightMargin: row.edge }
        y: 14
        spacing: 6

        Label {
            width: parent.width - star.width + 8
            textFormat: Text.PlainText
            text: row.task.title
            color: row.task.unlocked ? Theme.warning : Theme.text
            font.weight: Font.DemiBold
            lineHeight: 1.1
        }
        Label {
            id: name
            width: parent.width
            markup: row.task.name
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
        }
        Label {
            width: parent.width
            visible: row.task.description
            markup: row.task.description
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
        }
        Item {
            width: parent.width
            height: amount.height
            visible: row.task.amount
            Rectangle {
                anchors {
                    left: parent.left
                    right: amount.left
                    rightMargin: Theme.medium
                    verticalCenter: parent.verticalCenter
                }
                height: 4
                radius: 2
                color: Theme.hairline
                Rectangle {
                    width: parent.width * row.task.value
                    height: parent.height
                    radius: 2
                    color: Theme.chosen
                }
            }
            Figure {
                id: amount
                anchors.right: parent.right
                text: row.task.amount
                color: Theme.text
                font.pixelSize: Theme.detailSize
            }
        }
        TextButton {
            visible: row.task.unlocked
            height: Theme.touch - 4
            width: Math.max(118, implicitWidth)
            role: row.task.worn ? TextButton.Role.Neutral : TextButton.Role.Plain
            textKey: row.task.worn ? "PlayerProfile.Achievements.Reward.Deselect"
                : "PlayerProfile.Achievements.Reward.Select"
            interactable: !row.task.waiting
            busy: row.task.busy
            Accessible.name: text + ", " + row.task.title
            onClicked: row.wearPressed()
        }
    }
    StarButton {
        id: star
        anchors { right: parent.right; rightMargin: row.edge - 14 }
        y: 2
        starred: row.task.starred
        task: row.task.name
        onClicked: row.starPressed()
    }
    Rectangle {
        anchors { left: column.left; right: parent.right; rightMargin: row.edge; bottom: parent.bottom }
        visible: !row.task.worn
        height: 1
        color: Theme.hairline
    }
}
