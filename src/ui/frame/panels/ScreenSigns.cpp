#include "ui/frame/panels/ScreenSigns.h"

#include <algorithm>
#include <array>

namespace zorna {
namespace {

using enum PanelEnum;

constexpr auto kSigns = std::to_array<ScreenSign>({
    {Game_HomePlanet_Overview_HomeWorld, "home", "BottomPanel.Home", ButtonType::MENU_HOME},
    {Game_HomePlanet_Overview_ResourceConstruction, "building.metalMine", "BottomPanel.Resources",
        ButtonType::MENU_RESOURCES},
    {Game_HomePlanet_Overview_FacilityConstruction, "facilities", "BottomPanel.Facilities",
        ButtonType::MENU_FACILITIES},
    {Game_HomePlanet_Overview_Research, "research", "BottomPanel.Research", ButtonType::MENU_RESEARCH},
    {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction, "lifeforms", "BottomPanel.Lifeforms",
        ButtonType::MENU_LIFEFORMS},
    {Game_HomePlanet_Overview_Lifeforms, "lifeforms", "BottomPanel.Lifeforms"},
    {Game_HomePlanet_Overview_Lifeforms_Techtree, "lifeform_discovery_flat", "BottomPanel.LifeformResearch",
        ButtonType::MENU_LF_RESEARCH},
    {Game_HomePlanet_Overview_Shipyard, "building.shipyard", "BottomPanel.Shipyard", ButtonType::MENU_SHIPYARD},
    {Game_HomePlanet_Overview_Defenses, "defense.rocketLauncher", "BottomPanel.Defense", ButtonType::MENU_DEFENSE},
    {Game_HomePlanet_Overview_SendFleet, "fleet", "BottomPanel.Fleet", ButtonType::MENU_FLEET},
    {Game_GalaxyOverview_Overview, "galaxy", "GalaxyOverview.Galaxy", ButtonType::MENU_GALAXY},
    {Game_Alliance, "alliance", "BottomPanel.Alliance", ButtonType::MENU_ALLIANCE},
    {Game_Chat_Overview, "chat", "BottomPanel.Chat", ButtonType::MENU_CHAT},
    {Game_HomePlanet_Overview_DarkMatterShop, "shop", "BottomPanel.Shop", ButtonType::MENU_SHOP},
    {Game_HomePlanet_Overview_Merchant, "merchant", "BottomPanel.Merchant", ButtonType::MENU_MERCHANT},
    {Game_HomePlanet_Overview_Officers, "officers", "BottomPanel.Officers", ButtonType::SIDE_OFFICERS},
    {Game_HomePlanet_Overview_Rewards, "rewards", "BottomPanel.Rewards", ButtonType::MENU_REWARDS},

    {Game_Messages_Overview, "message", "GameHeader.Messages", ButtonType::GH_MESSAGES},
    {Game_Player_Profile, "ICON_Person", "PlanetOverview.SideBar.Profile", ButtonType::GH_PLAYER_NAME},
    {Game_HomePlanet_Overview_Highscore, "highscore", "PlanetOverview.SideBar.Highscore", ButtonType::GH_HIGHSCORE},
    {Game_HomePlanet_Overview_Inventory, "inventory", "PlanetOverview.SideBar.Inventory", ButtonType::SIDE_INVENTORY},
    {Game_HomePlanet_Technology_Overview, "techtree", "PlanetOverview.SideBar.Technology", ButtonType::SIDE_TECHNOLOGY},
    {Game_Settings, "settings", "PlanetOverview.SideBar.Settings", ButtonType::SIDE_SETTINGS},
    {Lobby_AccountSettings, "ICON_Person", "LobbyMenu.AccountSettings"},
    {Lobby_Settings_Overview, "settings", "Generic.Settings"},
    {Game_HomePlanet_Overview_DarkMatterStore, "darkmatter", "BottomPanel.DarkMatter", ButtonType::RES_DM},
});

template <class Key>
const ScreenSign* Find(Key ScreenSign::*member, Key key) {
    const auto* const found = std::ranges::find(kSigns, key, member);
    return found != kSigns.end() && key != Key{} ? found : nullptr;
}

}  // namespace

const ScreenSign* SignOf(PanelEnum panel) { return Find(&ScreenSign::Panel, panel); }
const ScreenSign* SignOf(ButtonType button) { return Find(&ScreenSign::Button, button); }

}  // namespace zorna
