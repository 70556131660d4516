#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class BuyAction {
    None,
    Buy,
    Extend,
    Activate,
    BuyAndExtend,
    BuyAndActivate,
    BuyAndAutoActivate,
    BuyAndActivatePlayerSkin,
    BuyAndActivatePlanetSkin,
    Unknown,
};
template <>
const EnumTable& TableOf<BuyAction>();

}  // namespace zorna
