#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_HomePlanet_Overview{60};
inline constexpr PanelEnum Game_HomePlanet_Overview_Shipyard{112};
inline constexpr PanelEnum Game_HomePlanet_Overview_Defenses{113};
inline constexpr PanelEnum Game_HomePlanet_Overview_Research{114};
inline constexpr PanelEnum Game_HomePlanet_Overview_FacilityConstruction{115};
inline constexpr PanelEnum Game_HomePlanet_Overview_ResourceConstruction{116};
inline constexpr PanelEnum Game_HomePlanet_Overview_QuickOverview{120};
inline constexpr PanelEnum Game_HomePlanet_Overview_Lifeforms_ResourceConstruction{127};
inline constexpr PanelEnum Game_Planets{160};

}  // namespace zorna
