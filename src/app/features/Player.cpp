#include "app/features/Features.h"

#include "app/connections/GameFacts.h"
#include "app/connections/PeopleWindow.h"
#include "core/container/Container.h"
#include "core/enums/panels/PlayerPanels.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/AchievementController.h"
#include "player/controllers/CheckpointController.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/HighscoreController.h"
#include "player/controllers/NotesController.h"
#include "player/controllers/PlayerController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/AchievementsModel.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/HighscoreModel.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "player/models/Starred.h"
#include "player/models/TextDrafts.h"
#include "player/screens/achievements/AchievementActions.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<PlayerModel>();
    services.Bind<PlayerController>();
    services.Bind<CheckpointController>().NonLazy();
    services.Bind<PlayerProfileModel>();
    services.Bind<PlayerProfileController>();
    services.Bind<PeopleWindow>().As<IPeopleWindow>().NonLazy();
    services.Bind<CharacterClassModel>();
    services.Bind<ClassController>();
    services.Bind<AchievementsModel>();
    services.Bind<Starred>();
    services.Bind<AchievementController>();
    services.Bind<AchievementActions>();
    services.Bind<GameFacts>().NonLazy();
    services.Bind<HighscoreModel>();
    services.Bind<HighscoreController>();
    services.Bind<NotesModel>();
    services.Bind<NoteDrafts>();
    services.Bind<NotesController>();
    services.Bind<TextDrafts>();
}

}  // namespace

Feature PlayerFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_Player_Profile, "PlayerProfileView",
                {"ICON_Person", "PlanetOverview.SideBar.Profile", ButtonType::GH_PLAYER_NAME}},
            {Game_Player_Profile_Edit, "PlayerProfileEditView"},
            {Game_HomePlanet_Overview_PlayerRename, "PlayerRenameView"},
            {Game_HomePlanet_Overview_Highscore, "HighscorePanelView",
                {"highscore", "PlanetOverview.SideBar.Highscore", ButtonType::GH_HIGHSCORE}},
            {Game_HomePlanet_Overview_Class_Selection, "ClassSelectionView",
                {"classes", "LOCA_CHARACTERCLASS_SELECTION_HEADER"}},
            {Game_Notes, "NotesPanelView", {"notes", "PlanetOverview.SideBar.Notes"}},
            {Game_CombatSimulator, "CombatSimulatorView", {"attack_flat", "PlanetOverview.SideBar.CombatSim"}},
        }};
}

}  // namespace zorna
