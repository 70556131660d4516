#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_HomePlanet_Overview_PlayerRename{129};
inline constexpr PanelEnum Game_HomePlanet_Overview_Class_Selection{131};
inline constexpr PanelEnum Game_HomePlanet_Overview_Highscore{132};
inline constexpr PanelEnum Game_Notes{148};
inline constexpr PanelEnum Game_CombatSimulator{157};
inline constexpr PanelEnum Game_Player_Profile{161};
inline constexpr PanelEnum Game_Player_Profile_Edit{162};

}  // namespace zorna
