import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lobby
import Zorna.Motion
import Zorna.Notices
import Zorna.Paging

LobbyOverview {
    id: overview

    readonly property real edge: Theme.edgeOf(width)
    // In low windows the ways into the game stand beside the greeting.
    readonly property bool isLow: Theme.isOnItsSide(overview)
    // The news come later than the greeting and take what it leaves, so that nothing jumps.
    readonly property real newsRoom: stage.height - dots.height - (greeting.visible ? greeting.height + Theme.huge : 0)

    noAccessPanel: noAccess
    noAccessButton: cloud
    closeAppButton: quit
    miniGame: game
    startGameButton: play
    preferredServerButton: preferred
    selectUniverseButton: select
    astronaut: drift
    promotionPages: pages

    // The planet of the universe that the player comes from; a newcomer still sees the one that has welcomed him. It
    // rises behind the header and sets where the texts begin.
    Planet {
        id: planet
        visible: !game.visible

        readonly property real horizon: stage.height - (greeting.visible ? 0.8 * greeting.height : 0)

        x: (overview.isLow ? stage.width + Theme.huge : parent.width) - 0.68 * width
        y: -Theme.touch - 0.12 * height
        look: overview.isNewcomer ? "terra-4711" : overview.universe || "terra-7"
        size: Math.min(1.05 * parent.width, (Math.max(horizon, 0.3 * stage.height) + Theme.touch) / 0.88)
    }
    SlidingImage {
        id: drift
        anchors.fill: stage
        visible: false
        image: traveller
        distance: 60
        travelTime: 30
        amountOfRepetitions: 3

        Sprite {
            id: traveller
            x: 0.18 * parent.width
            y: 0.2 * parent.height
            visible: parent.height > 8 * size
            name: "astronaut"
            size: Theme.vast
            rotation: -18
            opacity: 0.9
        }
    }

    Item {
        id: stage
        anchors { left: parent.left; top: parent.top; bottomMargin: Theme.huge }
        anchors.bottom: overview.isLow ? parent.bottom : ways.top
        width: overview.isLow ? ways.x - Theme.huge : parent.width

        // A shade behind the greeting, which has to be read before the planet, too.
        Rectangle {
            anchors { left: parent.left; bottom: greeting.bottom }
            width: overview.width
            visible: greeting.visible
            height: 1.6 * greeting.height
            gradient: Gradient {
                GradientStop { position: 0; color: "transparent" }
                GradientStop { position: 0.6; color: Theme.shade }
                GradientStop { position: 1; color: "transparent" }
            }
        }
        Column {
            id: greeting
            anchors {
                left: parent.left
                leftMargin: overview.isLow ? Theme.huge : overview.edge + Theme.small
                right: parent.right
                rightMargin: overview.isLow ? 0 : overview.edge
                bottom: parent.bottom
            }
            visible: stage.height > height && !noAccess.visible && !game.visible
            spacing: Theme.small

            Title {
                width: parent.width
                height: contentHeight
                font.pixelSize: Theme.greetingSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.headingSize
                lineHeight: 1.1
                wrapMode: Text.NoWrap
                textKey: overview.isNewcomer ? "OverviewPanel.FirstGreeting" : "OverviewPanel.Greeting"
            }
            Label {
                width: parent.width
                color: Theme.label
                textKey: overview.isNewcomer ? "OverviewPanel.FirstGreetingDetail" : "OverviewPanel.GreetingDetail"
            }
        }
        Column {
            id: news
            anchors {
                horizontalCenter: parent.horizontalCenter
                bottom: greeting.visible ? greeting.top : parent.bottom; bottomMargin: greeting.visible ? Theme.huge : 0
            }
            width: Math.min(parent.width, Theme.readableWidth + 2 * Theme.large)
            visible: opacity > 0
            opacity: pages.pageCount > 0 && overview.newsRoom > 2 * Theme.touch ? 1 : 0
            Behavior on opacity { NumberAnimation { duration: Theme.calm } }

            PageSwiper {
                id: swiper
                width: parent.width
                height: Math.min(176 * Theme.textScale, overview.newsRoom)
                pages: PageLoader {
                    id: pages
                    pageWidth: swiper.width
                    height: swiper.height
                    pageTemplate: Component { LobbyPromotionItemView {} }
                }
            }
            PageIndicator {
                id: dots
                anchors.horizontalCenter: parent.horizontalCenter
                swiper: swiper
            }
        }
    }

    Column {
        id: ways
        anchors { right: parent.right; bottom: parent.bottom; bottomMargin: Theme.huge }
        anchors.rightMargin: overview.isLow ? Theme.huge : overview.edge
        width: overview.isLow ? 0.46 * parent.width : parent.width - 2 * overview.edge
        // Only one way into the game can be taken at a time.
        enabled: play.interactable && preferred.interactable
        spacing: Theme.medium

        TextButton {
            id: play
            width: parent.width
            height: Math.max(64, implicitHeight)
            role: TextButton.Role.Main
        }
        TextButton {
            id: preferred
            width: parent.width
            height: Math.max(60, implicitHeight)
        }
        TextButton {
            id: select
            width: parent.width
            role: TextButton.Role.Neutral
            textKey: "OverviewPanel.SelectUniverse"
        }
    }

    Card {
        id: noAccess
        x: overview.edge
        y: Math.min((parent.height - height) / 2, quit.y - height - Theme.medium)
        width: parent.width - 2 * x
        height: reason.height + 2 * Theme.huge

        Column {
            id: reason
            anchors {
                left: parent.left
                right: parent.right
                verticalCenter: parent.verticalCenter
                margins: Theme.huge
            }
            spacing: Theme.small

            Pressable {
                id: cloud
                anchors.horizontalCenter: parent.horizontalCenter
                implicitWidth: Theme.touch
                implicitHeight: Theme.touch
                activeFocusOnTab: false
                Accessible.ignored: true

                Icon {
                    anchors.centerIn: parent
                    glyph: Glyphs.offline
                    size: Theme.vast
                    color: Theme.warning
                }
            }
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                textKey: "OverviewPanel.NoAccess.Title"
            }
            Label {
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                textKey: "OverviewPanel.NoAccess.Text"
            }
        }
    }
    MiniGame { id: game; anchors.fill: parent; visible: false }
    TextButton {
        id: quit
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; bottomMargin: Theme.huge }
        anchors { leftMargin: overview.edge; rightMargin: overview.edge }
        textKey: "Maintenance.Quit"
    }
}
