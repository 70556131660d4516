import QtQuick
import Zorna.Events
import Zorna.Gifts
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Navigation

DailyRewardsModal {
    id: modal

    frame: look
    claimButton: claim

    ModalFrame {
        id: look
        titleKey: "Events.Daily"
        showCloseButton: true
        buttons: WaitableButton { id: claim; role: TextButton.Role.Claim; onClicked: modal.ClaimRewardClicked() }

        // The picture of the gift, which gives way first in low windows.
        Item {
            width: parent.width
            height: Math.max(56, Math.min(132, look.room - name.height - steps.height - 3 * Theme.large))
            Light {
                anchors.centerIn: parent
                reach: Math.min(140, parent.height)
                color: Qt.alpha(Theme.warning, 0.32)
            }
            Sprite { anchors.centerIn: parent; name: "rewards"; size: 0.73 * parent.height; color: Theme.warning }
            Sparks { anchors.centerIn: parent; width: 180; height: 120; visible: modal.received }
        }
        Column {
            id: name
            width: parent.width
            visible: modal.day > 0
            spacing: 6
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                textKey: "Events.Day"
                parameters: [modal.day]
                color: Theme.warning
                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                lineHeight: 1
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 2
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    width: Math.min(implicitWidth, modal.width - 180)
                    text: modal.title
                    textFormat: Text.PlainText
                    color: Theme.heading
                    font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                }
                IconButton {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: modal.title
                    background: "transparent"
                    color: Theme.chosen
                    glyph: Glyphs.info
                    nameKey: "Events.About"
                    onClicked: modal.OnInfoButtonClicked()
                }
            }
        }
        StepLine {
            id: steps
            width: parent.width
            // The steps are so small that all days are in sight.
            size: width < 240 ? 26 : 28
            named: width >= 240 && !look.isLow
            steps: modal.days
            current: modal.day
            value: modal.claimed
            onChosen: day => modal.OnRewardSelectionEvent(day)
        }
    }
}
