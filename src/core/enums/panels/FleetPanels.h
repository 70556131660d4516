#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_HomePlanet_SendFleet_ShipSelection{100};
inline constexpr PanelEnum Game_HomePlanet_SendFleet_FleetDestination{101};
inline constexpr PanelEnum Game_HomePlanet_SendFleet_FleetMissionSelection{102};
inline constexpr PanelEnum Game_HomePlanet_SendFleet_FleetBriefing{103};
inline constexpr PanelEnum Game_HomePlanet_SendFleet_FleetPresets{104};
inline constexpr PanelEnum Game_HomePlanet_SendFleet_FleetPresetsEdit{105};
inline constexpr PanelEnum Game_JumpGate{141};

}  // namespace zorna
