#include "app/features/Features.h"

#include "app/connections/GameFacts.h"
#include "core/container/Container.h"
#include "forthcoming/Controllers.h"
#include "forthcoming/Models.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/CheckpointController.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<PlayerModel>();
    services.Bind<PlayerController>();
    services.Bind<CheckpointController>().NonLazy();
    services.Bind<PlayerProfileController>().As<ISkins>();
    services.Bind<CharacterClassModel>();
    services.Bind<ClassController>();
    services.Bind<AchievementsModel>().As<IAchievementsModel>();
    services.Bind<GameFacts>().NonLazy();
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
            {Game_HomePlanet_Overview_Class_Selection, "ClassSelectionView",
                {"classes", "LOCA_CHARACTERCLASS_SELECTION_HEADER"}},
        }};
}

}  // namespace zorna
