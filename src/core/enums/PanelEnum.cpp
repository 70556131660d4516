/*
 * Gives the panels of the app their names as text, in a single table that covers sign-in, lobby,
 * game and tutorial. Each row pairs an enumerator with a string of the same spelling and sets no
 * further attribute: no wire text, localisation key or sprite. The table is built once, when
 * TableOf<PanelEnum> is first called, and later calls read the same object. The numbers of the
 * panels are not visible in the rows; they come from the enumeration, so moving a row changes no
 * panel's number.
 */
#include "core/enums/PanelEnum.h"

#include "core/enums/EnumTable.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/enums/panels/EventsPanels.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/enums/panels/GalaxyPanels.h"
#include "core/enums/panels/IntroductionPanels.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/MessagesPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/enums/panels/TechnologiesPanels.h"

namespace zorna {

// As a specialisation of TableOf, this is what generic code reaches when it asks for the table of
// PanelEnum. The static inside is initialised by the first call, and other threads that arrive
// meanwhile wait until it is complete. Initialisers of globals in other source files can therefore
// call it too, whatever order they run in. Nothing that runs while the table is being built may
// call this function again, because entering the initialisation of a static a second time from
// within is undefined behaviour.
template <>
const EnumTable& TableOf<PanelEnum>() {
    using enum PanelEnum;
    // Adding a panel takes an enumerator and a row here. The compiler rejects a row whose
    // enumerator is gone, but it compares neither the string with the enumerator nor the list with
    // the enumeration, so a rename must change both halves of the row. IgnoreAsBackTarget,
    // CloseApp and Unknown stand apart at the top. Below them the order is only roughly by area:
    // Lobby_Settings_AccountDeletion, for example, sits among Game rows. Underscores belong to the
    // name, and a prefix need not have a row of its own: Game_HomePlanet_SendFleet_FleetBriefing
    // has one, Game_HomePlanet_SendFleet does not.
    static const EnumTable table(Unknown,
        {
            {IgnoreAsBackTarget, "IgnoreAsBackTarget"},
            {CloseApp, "CloseApp"},
            {Unknown, "Unknown"},

            {Welcome, "Welcome"},
            {SignUp, "SignUp"},
            {WendmarkSignIn_SignIn, "WendmarkSignIn_SignIn"},
            {WendmarkSignIn_DisableTwoFactorAuth, "WendmarkSignIn_DisableTwoFactorAuth"},
            {WendmarkSignIn_PasswordRecoveryCode, "WendmarkSignIn_PasswordRecoveryCode"},
            {WendmarkSignIn_PasswordRecoveryEmail, "WendmarkSignIn_PasswordRecoveryEmail"},
            {WendmarkSignIn_PasswordRecoveryNewPassword, "WendmarkSignIn_PasswordRecoveryNewPassword"},
            {WendmarkSignIn_PasswordRecoverySuccess, "WendmarkSignIn_PasswordRecoverySuccess"},
            {WendmarkSignIn_TwoFactorAuth, "WendmarkSignIn_TwoFactorAuth"},
            {WendmarkSignIn_DeviceSignIn, "WendmarkSignIn_DeviceSignIn"},
            {Lobby_Overview, "Lobby_Overview"},
            {Lobby_AccountOverview, "Lobby_AccountOverview"},
            {Lobby_UniverseOverview, "Lobby_UniverseOverview"},
            {Lobby_AccountSettings, "Lobby_AccountSettings"},
            {Lobby_ChangePassword, "Lobby_ChangePassword"},
            {Lobby_ChangePasswordCode, "Lobby_ChangePasswordCode"},
            {Lobby_ChangePasswordNewPassword, "Lobby_ChangePasswordNewPassword"},
            {Lobby_ChangePasswordSuccess, "Lobby_ChangePasswordSuccess"},
            {Lobby_UpgradeAccountEmail, "Lobby_UpgradeAccountEmail"},
            {Lobby_UpgradeAccountPassword, "Lobby_UpgradeAccountPassword"},
            {Lobby_UpgradeAccountTwoFactor, "Lobby_UpgradeAccountTwoFactor"},
            {Lobby_UpgradeAccountMerge, "Lobby_UpgradeAccountMerge"},
            {Lobby_UpgradeAccountSuccess, "Lobby_UpgradeAccountSuccess"},

            {Game_HomePlanet_Overview, "Game_HomePlanet_Overview"},
            {Game_HomePlanet_Technology_Overview, "Game_HomePlanet_Technology_Overview"},
            {Game_HomePlanet_Technology_Group, "Game_HomePlanet_Technology_Group"},
            {Game_HomePlanet_Technology_Detail, "Game_HomePlanet_Technology_Detail"},
            {Game_HomePlanet_Technology_Settings, "Game_HomePlanet_Technology_Settings"},
            {Game_GalaxyOverview_Overview, "Game_GalaxyOverview_Overview"},
            {Game_Messages_Overview, "Game_Messages_Overview"},
            {Game_Messages_Overview_SubCategory, "Game_Messages_Overview_SubCategory"},
            {Game_Messages_Overview_MessageList, "Game_Messages_Overview_MessageList"},
            {Game_Messages_Overview_Detail, "Game_Messages_Overview_Detail"},
            {Game_HomePlanet_SendFleet_ShipSelection, "Game_HomePlanet_SendFleet_ShipSelection"},
            {Game_HomePlanet_SendFleet_FleetDestination, "Game_HomePlanet_SendFleet_FleetDestination"},
            {Game_HomePlanet_SendFleet_FleetMissionSelection, "Game_HomePlanet_SendFleet_FleetMissionSelection"},
            {Game_HomePlanet_SendFleet_FleetBriefing, "Game_HomePlanet_SendFleet_FleetBriefing"},
            {Game_HomePlanet_SendFleet_FleetPresets, "Game_HomePlanet_SendFleet_FleetPresets"},
            {Game_HomePlanet_SendFleet_FleetPresetsEdit, "Game_HomePlanet_SendFleet_FleetPresetsEdit"},
            {Game_HomePlanet_Overview_HomeWorld, "Game_HomePlanet_Overview_HomeWorld"},
            {Game_HomePlanet_Overview_SendFleet, "Game_HomePlanet_Overview_SendFleet"},
            {Game_HomePlanet_Overview_Shipyard, "Game_HomePlanet_Overview_Shipyard"},
            {Game_HomePlanet_Overview_Defenses, "Game_HomePlanet_Overview_Defenses"},
            {Game_HomePlanet_Overview_Research, "Game_HomePlanet_Overview_Research"},
            {Game_HomePlanet_Overview_FacilityConstruction, "Game_HomePlanet_Overview_FacilityConstruction"},
            {Game_HomePlanet_Overview_ResourceConstruction, "Game_HomePlanet_Overview_ResourceConstruction"},
            {Game_HomePlanet_Overview_DarkMatterStore, "Game_HomePlanet_Overview_DarkMatterStore"},
            {Game_HomePlanet_Overview_Merchant, "Game_HomePlanet_Overview_Merchant"},
            {Game_HomePlanet_Overview_Officers, "Game_HomePlanet_Overview_Officers"},
            {Game_HomePlanet_Overview_QuickOverview, "Game_HomePlanet_Overview_QuickOverview"},
            {Game_HomePlanet_Overview_DarkMatterShop, "Game_HomePlanet_Overview_DarkMatterShop"},
            {Game_Credits, "Game_Credits"},
            {Game_Licences, "Game_Licences"},
            {Game_Gdpr, "Game_Gdpr"},
            {Game_HomePlanet_Overview_Lifeforms, "Game_HomePlanet_Overview_Lifeforms"},
            {Game_HomePlanet_Overview_Lifeforms_Techtree, "Game_HomePlanet_Overview_Lifeforms_Techtree"},
            {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction,
                "Game_HomePlanet_Overview_Lifeforms_ResourceConstruction"},
            {Game_HomePlanet_Overview_Inventory, "Game_HomePlanet_Overview_Inventory"},
            {Game_HomePlanet_Overview_PlayerRename, "Game_HomePlanet_Overview_PlayerRename"},
            {Lobby_Settings_AccountDeletion, "Lobby_Settings_AccountDeletion"},
            {Game_HomePlanet_Overview_Class_Selection, "Game_HomePlanet_Overview_Class_Selection"},
            {Game_HomePlanet_Overview_Highscore, "Game_HomePlanet_Overview_Highscore"},
            {Lobby_Settings_General, "Lobby_Settings_General"},
            {Game_Settings, "Game_Settings"},
            {Game_Settings_Game, "Game_Settings_Game"},
            {Game_Settings_Profile, "Game_Settings_Profile"},
            {Game_Settings_VacationMode, "Game_Settings_VacationMode"},
            {Game_Settings_Delete_Account, "Game_Settings_Delete_Account"},
            {Game_Alliance, "Game_Alliance"},
            {Lobby_Settings_Overview, "Lobby_Settings_Overview"},
            {Game_JumpGate, "Game_JumpGate"},
            {Game_Chat_Overview, "Game_Chat_Overview"},
            {Game_Chat_DirectMessage, "Game_Chat_DirectMessage"},
            {Game_Rules, "Game_Rules"},
            {Game_Buddies, "Game_Buddies"},
            {Tutorial_ChapterSelection, "Tutorial_ChapterSelection"},
            {Game_SearchUniverse, "Game_SearchUniverse"},
            {Game_Notes, "Game_Notes"},
            {Game_HomePlanet_Overview_Rewards, "Game_HomePlanet_Overview_Rewards"},
            {Game_Event_Recurring_Rewards, "Game_Event_Recurring_Rewards"},
            {Game_HomePlanet_Overview_Resource_Merchant, "Game_HomePlanet_Overview_Resource_Merchant"},
            {Game_HomePlanet_Overview_Scrap_Merchant, "Game_HomePlanet_Overview_Scrap_Merchant"},
            {Game_HomePlanet_Overview_ImportExport_Merchant, "Game_HomePlanet_Overview_ImportExport_Merchant"},
            {Game_HomePlanet_Overview_Auctioneer_Merchant, "Game_HomePlanet_Overview_Auctioneer_Merchant"},
            {General_Maintenance, "General_Maintenance"},
            {Game_Settings_Developer_Options, "Game_Settings_Developer_Options"},
            {Game_CombatSimulator, "Game_CombatSimulator"},
            {Game_Settings_Server, "Game_Settings_Server"},
            {Game_Settings_Display, "Game_Settings_Display"},
            {Game_Planets, "Game_Planets"},
            {Game_Player_Profile, "Game_Player_Profile"},
            {Game_Player_Profile_Edit, "Game_Player_Profile_Edit"},
            {Game_Event_Artifact_Shop, "Game_Event_Artifact_Shop"},
        });
    // Handing out a reference avoids copying this long list on each call. The object is const and
    // lives in static storage, so callers can keep the reference and read it from several places,
    // but they cannot add panels at run time; the rows above are the only place for that. A caller
    // that stores the result with plain auto asks for a copy, so const auto& is the form that
    // keeps to the shared table. Code that runs during the destruction of other statics should not
    // rely on the table, since it may already be destroyed.
    return table;
}

}  // namespace zorna
