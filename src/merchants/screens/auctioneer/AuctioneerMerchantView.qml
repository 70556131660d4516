import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Merchants

AuctioneerMerchant {
    id: view

    readonly property real edge: Theme.edgeOf(width)
    // A phone on its side: the planet stands beside the words.
    readonly property bool isWide: width > 1.3 * height

    Planet {
        readonly property real room: view.isWide ? view.height * 1.2
            : Math.max(120, Math.min(view.width * 1.16, texts.y + Theme.large))
        x: view.isWide ? texts.x + texts.width + Theme.large : view.width * 0.84 - room / 2
        y: view.isWide ? -view.height * 0.1 : Theme.small
        look: "gas-2"
        size: room
    }
    Column {
        id: texts
        anchors {
            left: parent.left
            bottom: parent.bottom
            leftMargin: view.isWide ? view.width * 0.08 : view.edge
            bottomMargin: Theme.huge
        }
        width: view.isWide ? Math.min(parent.width / 2, Theme.readableWidth) : parent.width - 2 * view.edge
        spacing: Theme.large

        Title {
            width: parent.width
            textKey: "Merchant.Auctioneer.Rests"
            font.pixelSize: Theme.greetingSize
            lineHeight: 1.15
        }
        Label { width: parent.width; textKey: "Merchant.Auctioneer.Nothing"; color: Theme.label }
        Card {
            width: parent.width
            height: Math.max(72, words.height + 2 * Theme.large)
            visible: view.finishedTask

            Rectangle {
                id: tick
                x: Theme.large
                anchors.verticalCenter: parent.verticalCenter
                width: 44
                height: width
                radius: width / 2
                color: Qt.alpha(Theme.good, 0.16)
                Icon { anchors.centerIn: parent; glyph: Glyphs.check; color: Theme.good }
            }
            Column {
                id: words
                anchors {
                    left: tick.right
                    leftMargin: Theme.medium
                    right: parent.right
                    rightMargin: Theme.large
                    verticalCenter: parent.verticalCenter
                }
                Label {
                    width: parent.width
                    textKey: "Tasks.FinishedTask"
                    parameters: [""]
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                }
                Label { width: parent.width; text: view.finishedTask; color: Theme.heading; font.weight: Font.DemiBold }
            }
        }
        TextButton {
            width: parent.width
            height: Math.max(56, implicitHeight)
            visible: view.finishedTask
            role: TextButton.Role.Main
            textKey: "Merchant.Auctioneer.Rewards"
            onClicked: view.ShowRewards()
        }
    }
}
