#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_Chat_Overview{142};
inline constexpr PanelEnum Game_Chat_DirectMessage{143};
inline constexpr PanelEnum Game_Buddies{145};

}  // namespace zorna
