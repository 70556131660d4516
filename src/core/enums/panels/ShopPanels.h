#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_HomePlanet_Overview_DarkMatterStore{117};
inline constexpr PanelEnum Game_HomePlanet_Overview_Officers{119};
inline constexpr PanelEnum Game_HomePlanet_Overview_DarkMatterShop{121};
inline constexpr PanelEnum Game_HomePlanet_Overview_Inventory{128};

}  // namespace zorna
