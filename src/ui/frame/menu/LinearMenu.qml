import QtQuick
import Zorna.Frame
import Zorna.Kit
import Zorna.Scrolling

// The menu that has every main screen in one line, in two on a tablet that is held upright. On a phone on its side the
// line goes down.
BoundedScrollRect {
    id: menu

    property bool isUpright: false
    readonly property int narrowest: 62 * Math.max(1, Math.min(1.1, Theme.textScale))
    readonly property int rowHeight: 62
    // The repeater stands among the entries and is not counted.
    readonly property int entries: grid.visibleChildren.length - 1
    readonly property int rows: entries * narrowest > width && entries * narrowest <= 2 * width
        && Window.height > 2 * Theme.lowWindow ? 2 : 1
    readonly property int columns: isUpright ? 1 : Math.max(1, Math.ceil(entries / rows))
    // The width of an entry. If not all fit, the last one in sight is cut in half, which says that there are more.
    readonly property real entryWidth: columns * narrowest <= width ? width / columns
        : width / (Math.floor(width / narrowest - 0.5) + 0.5)

    horizontal: !isUpright
    vertical: isUpright
    implicitHeight: rows * rowHeight
    // All names are written in one size.
    content: UnifiedTextGroup {
        width: grid.width
        height: grid.height

        Grid {
            id: grid
            columns: menu.columns

            Repeater {
                model: [
                    "Game_HomePlanet_Overview_HomeWorld", "Game_HomePlanet_Overview_ResourceConstruction",
                    "Game_HomePlanet_Overview_FacilityConstruction", "Game_HomePlanet_Overview_Research",
                    "Game_HomePlanet_Overview_SendFleet", "Game_GalaxyOverview_Overview",
                    "Game_HomePlanet_Overview_Shipyard", "Game_HomePlanet_Overview_Defenses",
                    "Game_HomePlanet_Overview_Lifeforms_ResourceConstruction",
                    "Game_HomePlanet_Overview_Lifeforms_Techtree", "Game_Alliance", "Game_Chat_Overview",
                    "Game_HomePlanet_Overview_Officers", "Game_HomePlanet_Overview_Merchant",
                    "Game_HomePlanet_Overview_DarkMatterShop", "Game_HomePlanet_Overview_Rewards"
                ]

                GameBottomButton {
                    panel: modelData
                    // While no lifeform lives on the planet, the player chooses one first.
                    panels: modelData === "Game_HomePlanet_Overview_Lifeforms_ResourceConstruction"
                        ? [modelData, "Game_HomePlanet_Overview_Lifeforms"] : [modelData]
                    width: menu.entryWidth
                    height: menu.rowHeight
                    glideTime: Theme.calm
                    news: unread.item?.words ?? ""

                    Loader {
                        id: unread
                        anchors {
                            horizontalCenter: parent.horizontalCenter
                            horizontalCenterOffset: 16
                            top: parent.top
                        }
                        active: modelData === "Game_Chat_Overview"
                        sourceComponent: UnreadMessages {}
                    }
                }
            }
        }
    }

    SoftEnds {}
}
