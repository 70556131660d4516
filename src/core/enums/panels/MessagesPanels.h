#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_Messages_Overview{90};
inline constexpr PanelEnum Game_Messages_Overview_SubCategory{91};
inline constexpr PanelEnum Game_Messages_Overview_MessageList{92};
inline constexpr PanelEnum Game_Messages_Overview_Detail{93};

}  // namespace zorna
