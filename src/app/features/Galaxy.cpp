#include "app/features/Features.h"

#include "core/container/Container.h"
#include "forthcoming/Galaxy.h"

namespace zorna {
namespace {

void Bind(Container& services) { services.Bind<GalaxyController>(); }

}  // namespace

Feature GalaxyFeature() {
    using enum PanelEnum;
    return {.Bind = Bind,
        .Panels = {
            {Game_GalaxyOverview_Overview, "ForthcomingView",
                {"galaxy", "GalaxyOverview.Galaxy", ButtonType::MENU_GALAXY}},
        }};
}

}  // namespace zorna
