#include "app/features/Features.h"

#include "core/container/Container.h"
#include "events/models/HighlighterModel.h"
#include "forthcoming/Controllers.h"
#include "forthcoming/Models.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<TutorialModel>().As<ITutorialModel>();
    services
        .Bind<HighlighterModel>([](const PlayerModel& player, const TutorialModel& tutorial) {
            return std::make_shared<HighlighterModel>(player, tutorial.IsHighlightActive);
        })
        .NonLazy();
    services.Bind<TutorialController>();
    services.Bind<EventsController>();
}

}  // namespace

Feature EventsFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_Rewards, "ForthcomingView",
                {"rewards", "BottomPanel.Rewards", ButtonType::MENU_REWARDS}},
        }};
}

}  // namespace zorna
