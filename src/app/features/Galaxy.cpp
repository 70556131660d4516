#include "app/features/Features.h"

namespace zorna {

Feature GalaxyFeature() {
    using enum PanelEnum;
    return {.Panels = {
                {Game_GalaxyOverview_Overview, "ForthcomingView",
                    {"galaxy", "GalaxyOverview.Galaxy", ButtonType::MENU_GALAXY}},
            }};
}

}  // namespace zorna
