import QtQuick
import Zorna.Frame
import Zorna.Kit
import Zorna.Scrolling

// The menu for the eye: every main screen in one line.
BoundedScrollRect {
    id: menu

    vertical: false
    content: Row {
        height: menu.height
        leftPadding: Theme.tiny
        rightPadding: Theme.tiny

        Repeater {
            model: ["Game_HomePlanet_Overview_HomeWorld", "Game_HomePlanet_Overview_ResourceConstruction",
                "Game_HomePlanet_Overview_FacilityConstruction", "Game_HomePlanet_Overview_Research",
                "Game_HomePlanet_Overview_SendFleet", "Game_GalaxyOverview_Overview", "Game_HomePlanet_Overview_Shipyard",
                "Game_HomePlanet_Overview_Defenses", "Game_HomePlanet_Overview_Lifeforms_ResourceConstruction",
                "Game_HomePlanet_Overview_Lifeforms_Techtree", "Game_Alliance", "Game_Chat_Overview",
                "Game_HomePlanet_Overview_Officers", "Game_HomePlanet_Overview_Merchant",
                "Game_HomePlanet_Overview_DarkMatterShop", "Game_HomePlanet_Overview_Rewards"]

            GameBottomButton {
                panel: modelData
                width: 68
                height: menu.height

                UnreadMessages {
                    anchors { horizontalCenter: parent.horizontalCenter; horizontalCenterOffset: 16; top: parent.top }
                    visible: parent.panel === "Game_Chat_Overview"
                }
            }
        }
    }
}
