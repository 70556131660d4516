#include "app/features/Features.h"

#include "app/connections/GameFacts.h"
#include "core/container/Container.h"
#include "forthcoming/Controllers.h"
#include "forthcoming/Models.h"
#include "player/controllers/CheckpointController.h"
#include "player/controllers/NotesController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/NoteDrafts.h"
#include "player/models/NotesModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<PlayerModel>();
    services.Bind<PlayerController>();
    services.Bind<CheckpointController>().NonLazy();
    services.Bind<PlayerProfileController>();
    services.Bind<AchievementsModel>().As<IAchievementsModel>();
    services.Bind<GameFacts>().NonLazy();
    services.Bind<NotesModel>();
    services.Bind<NoteDrafts>();
    services.Bind<NotesController>();
}

}  // namespace

Feature PlayerFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_Player_Profile, "ForthcomingView",
                {"ICON_Person", "PlanetOverview.SideBar.Profile", ButtonType::GH_PLAYER_NAME}},
            {Game_HomePlanet_Overview_Highscore, "ForthcomingView",
                {"highscore", "PlanetOverview.SideBar.Highscore", ButtonType::GH_HIGHSCORE}},
            {Game_Notes, "NotesPanelView", {"notes", "PlanetOverview.SideBar.Notes"}},
            {Game_CombatSimulator, "CombatSimulatorView", {"attack_flat", "PlanetOverview.SideBar.CombatSim"}},
        }};
}

}  // namespace zorna
