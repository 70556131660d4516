import QtQuick
import Zorna.Achievements
import Zorna.Kit
import Zorna.Navigation

AvatarsRewardModal {
    id: modal

    frame: look

    ModalFrame {
        id: look
        buttons: TextButton {
            visible: modal.task.unlocked && (modal.task.title || modal.task.image !== undefined)
            role: modal.task.worn ? TextButton.Role.Neutral : TextButton.Role.Main
            textKey: modal.task.worn ? "PlayerProfile.Achievements.Reward.Deselect"
                : "PlayerProfile.Achievements.Reward.Select"
            interactable: !modal.task.waiting
            busy: modal.task.busy
            onClicked: modal.Wear()
        }

        Item {
            width: parent.width
            height: picture.height
            RewardImage {
                id: picture
                anchors.horizontalCenter: parent.horizontalCenter
                size: Math.max(80, Math.min(180, modal.height * 0.26))
                task: modal.task
            }
            StarButton {
                // The star stands to the lower right of the round picture.
                readonly property real reach: (picture.size / 2 + Theme.large) * Math.SQRT1_2
                anchors { centerIn: picture; horizontalCenterOffset: reach; verticalCenterOffset: reach }
                starred: modal.task.starred
                onClicked: modal.ToggleStar()
            }
        }
        Column {
            width: parent.width
            spacing: Theme.small
            component Line: Label {
                width: parent.width
                visible: text
                horizontalAlignment: Text.AlignHCenter
                lineHeight: 1.15
            }

            Line {
                textFormat: Text.PlainText
                text: modal.task.place
                color: Theme.chosen
                font.pixelSize: Theme.detailSize
            }
            Line {
                textFormat: Text.PlainText
                text: modal.task.title
                color: Theme.warning
                font { pixelSize: Theme.dialogTitleSize; weight: Font.DemiBold }
            }
            Line {
                textFormat: Text.PlainText
                text: modal.task.kind
                color: Theme.label
                font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
            }
            Line { markup: modal.task.name; color: Theme.heading; font.weight: Font.DemiBold }
            Line { markup: modal.task.description; color: Theme.label; font.pixelSize: Theme.detailSize }
        }
        Column {
            width: parent.width
            visible: modal.task.amount
            spacing: Theme.small
            Rectangle {
                width: parent.width
                height: 6
                radius: 3
                color: Theme.hairline
                Rectangle {
                    width: parent.width * modal.task.value
                    height: parent.height
                    radius: 3
                    color: Theme.chosen
                }
            }
            Figure {
                anchors.right: parent.right
                text: modal.task.amount
                color: Theme.text
                font.pixelSize: Theme.detailSize
            }
        }
    }
}
