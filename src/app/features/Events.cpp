#include "app/features/Features.h"

#include "api/requests/RequestCollection.h"
#include "core/container/Container.h"
#include "core/enums/panels/EventsPanels.h"
#include "events/controllers/EventsController.h"
#include "events/models/ArtifactShopEventModel.h"
#include "events/models/EventsModel.h"
#include "events/screens/daily/DailyGifts.h"
#include "planet/controllers/PlanetController.h"

namespace zorna {
namespace {

void Bind(Container& services) {
    services.Bind<EventsModel>();
    services.Bind<ArtifactShopEventModel>();
    services.Bind<EventsController>();
    services.Bind<DailyGifts>().As<IDailyGifts>();
}

}  // namespace

Feature EventsFeature() {
    return {.Bind = Bind,
        .Panels = {
            {Game_HomePlanet_Overview_Rewards, "RewardsPanelView",
                {"rewards", "BottomPanel.Rewards", ButtonType::MENU_REWARDS}, DisplayOption::Development},
            {Game_Event_Recurring_Rewards, "RecurringRewardsPanelView"},
            {Game_Event_Artifact_Shop, "EventArtifactShopPanelView"},
        }};
}

}  // namespace zorna
