#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Tutorial_ChapterSelection{146};

}  // namespace zorna
