import QtQuick
import Zorna.Events
import Zorna.Kit
import Zorna.Lists
import Zorna.Scrolling

RewardsPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)

    Shade { opacity: 0.6 }
    EventBubblesBase { id: running }
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        visible: running.events.length > 0
        clip: true
        content: Column {
            width: scroll.width
            topPadding: Theme.medium
            bottomPadding: Theme.huge
            spacing: Theme.medium
            Repeater {
                model: running.events
                PressableCard {
                    id: card
                    readonly property eventFace event: modelData
                    x: view.edge
                    width: view.width - 2 * x
                    height: Math.max(92, words.height + 2 * Theme.large)
                    Accessible.name: [event.name, claims.text, bubble.timeLeft].filter(Boolean).join(", ")
                    onClicked: running.Open(index)

                    InGameEventProgressBubble {
                        id: bubble
                        x: Theme.medium
                        anchors.verticalCenter: parent.verticalCenter
                        event: card.event
                        enabled: false
                        Accessible.ignored: true
                    }
                    Column {
                        id: words
                        anchors {
                            left: bubble.right
                            leftMargin: Theme.large
                            right: lead.left
                            rightMargin: Theme.small
                            verticalCenter: parent.verticalCenter
                        }
                        spacing: 4
                        Label {
                            width: parent.width
                            text: card.event.name
                            textFormat: Text.PlainText
                            color: Theme.heading
                            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                            wrapMode: Text.WordWrap
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: Theme.detailSize
                            lineHeight: 1.1
                        }
                        Label {
                            id: claims
                            width: parent.width
                            textKey: card.event.claims ? "Rewards.Claimable" : "Rewards.NothingYet"
                            parameters: [card.event.claims]
                            color: card.event.claims ? Theme.warning : Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1.15
                        }
                    }
                    Icon {
                        id: lead
                        anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
                        glyph: Glyphs.forward
                        size: 13
                        color: Theme.off
                    }
                }
            }
            EmptyPlace {
                x: view.edge
                width: view.width - 2 * x
                visible: view.failed
                failed: true
                hasRoomForSign: false
                onRetried: view.Reload()
            }
        }
        ScrollBar {}
    }
    BusyDots { anchors.centerIn: parent; visible: view.loading && running.events.length === 0 }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: !view.loading && running.events.length === 0
        failed: view.failed
        sign: Glyphs.gift
        titleKey: "Rewards.Nothing"
        textKey: "Rewards.ComeBack"
        onRetried: view.Reload()
    }
}
