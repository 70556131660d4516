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

enum class ResourceExchangeActionType { Call, Buy, Reroll, Unknown };
template <>
const EnumTable& TableOf<ResourceExchangeActionType>();

enum class PromotionType { News, Sale, Information, Misc, Unknown };
template <>
const EnumTable& TableOf<PromotionType>();

enum class RewardType { Resources, Technology, Item, Officer, Unknown };
template <>
const EnumTable& TableOf<RewardType>();

}  // namespace zorna
