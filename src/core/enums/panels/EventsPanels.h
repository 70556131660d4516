#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_HomePlanet_Overview_Rewards{149};
inline constexpr PanelEnum Game_Event_Recurring_Rewards{150};
inline constexpr PanelEnum Game_Event_Artifact_Shop{163};

}  // namespace zorna
