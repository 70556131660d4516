#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_Settings{134};
inline constexpr PanelEnum Game_Settings_Game{135};
inline constexpr PanelEnum Game_Settings_Profile{136};
inline constexpr PanelEnum Game_Settings_VacationMode{137};
inline constexpr PanelEnum Game_Settings_Delete_Account{138};
inline constexpr PanelEnum Game_Settings_Developer_Options{156};
inline constexpr PanelEnum Game_Settings_Server{158};
inline constexpr PanelEnum Game_Settings_Display{159};

}  // namespace zorna
