#include "app/features/Features.h"

#include "core/container/Container.h"
#include "forthcoming/Controllers.h"

namespace zorna {
namespace {

void Bind(Container& services) { services.Bind<EventsController>(); }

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
