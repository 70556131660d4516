#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

// The book of technologies.
inline constexpr PanelEnum Game_HomePlanet_Technology_Overview{61};
inline constexpr PanelEnum Game_HomePlanet_Technology_Group{62};
inline constexpr PanelEnum Game_HomePlanet_Technology_Detail{63};
inline constexpr PanelEnum Game_HomePlanet_Technology_Settings{64};

}  // namespace zorna
