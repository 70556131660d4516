import QtQuick
import Zorna.Frame

// The menu for the thumb: six buttons, three of which fan out the screens that belong together.
RadialButtons {
    id: menu

    readonly property real entryWidth: width / 6
    property bool isFannedOut: false
    readonly property real calmOpacity: isFannedOut ? 0.35 : 1

    DevelopmentButtonsManager {
        anchors.fill: parent

        Row {
            anchors.fill: parent

            DevelopmentFooterButton {
                width: menu.entryWidth
                height: menu.height
                panel: "Game_HomePlanet_Overview_HomeWorld"
                opacity: menu.calmOpacity
            }
            RadialFooterButton {
                width: menu.entryWidth
                height: menu.height
                sprite: "build"
                textKey: "BottomPanel.Build"
                panels: ["Game_HomePlanet_Overview_ResourceConstruction",
                    "Game_HomePlanet_Overview_FacilityConstruction",
                    "Game_HomePlanet_Overview_Lifeforms_ResourceConstruction", "Game_HomePlanet_Overview_Lifeforms",
                    "Game_HomePlanet_Overview_Shipyard", "Game_HomePlanet_Overview_Defenses"]
            }
            RadialFooterButton {
                width: menu.entryWidth
                height: menu.height
                sprite: "research"
                textKey: "BottomPanel.Research"
                panels: ["Game_HomePlanet_Overview_Research", "Game_HomePlanet_Overview_Lifeforms_Techtree"]
            }
            BaseFooterButton {
                width: menu.entryWidth
                height: menu.height
                panel: "Game_HomePlanet_Overview_SendFleet"
                opacity: menu.calmOpacity
            }
            RadialFooterButton {
                width: menu.entryWidth
                height: menu.height
                sprite: "galaxy"
                textKey: "GalaxyOverview.Galaxy"
                panels: ["Game_GalaxyOverview_Overview"]
            }
            RadialFooterButton {
                width: menu.entryWidth
                height: menu.height
                sprite: "menu"
                textKey: "BottomPanel.More"
                news: chats.words
                panels: ["Game_Alliance", "Game_Chat_Overview", "Game_HomePlanet_Overview_Officers",
                    "Game_HomePlanet_Overview_Merchant", "Game_HomePlanet_Overview_DarkMatterShop",
                    "Game_HomePlanet_Overview_Rewards"]

                UnreadMessages {
                    id: chats
                    anchors { horizontalCenter: parent.horizontalCenter; horizontalCenterOffset: 16; top: parent.top }
                }
            }
        }
    }
}
