#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_HomePlanet_Overview_Lifeforms{125};
inline constexpr PanelEnum Game_HomePlanet_Overview_Lifeforms_Techtree{126};

}  // namespace zorna
