import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages
import Zorna.Navigation

// A message that its row in the list tells in full.
Column {
    id: report

    property messageFace message

    spacing: Theme.large

    Column {
        width: parent.width
        spacing: 6
        Row {
            width: parent.width
            visible: report.message.title
            spacing: Theme.medium
            Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; name: report.message.sprite; size: 28 }
            Title {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - sign.width - parent.spacing
                text: report.message.title
                font.pixelSize: Theme.dialogTitleSize
            }
        }
        Figure { width: parent.width; text: report.message.date; color: Theme.label; font.pixelSize: Theme.detailSize }
    }
    Column {
        width: parent.width
        Label {
            id: topic
            width: parent.width
            markup: report.message.topic
            color: report.message.title ? Theme.text : Theme.heading
            LinkOpener { label: topic; fromPlayer: true }
        }
        WrittenText { width: parent.width; visible: written; written: report.message.rest }
    }
    RewardLine { width: parent.width; visible: report.message.gifts.length; named: true; rewards: report.message.gifts }
    MessageTable { width: Math.min(parent.width, Theme.readableWidth); rows: report.message.table }
}
