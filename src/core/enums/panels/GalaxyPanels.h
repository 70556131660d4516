#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_SearchUniverse{147};

}  // namespace zorna
