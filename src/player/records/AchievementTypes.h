#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// What an achievement gives.
enum class AchievementRewardType { None, Avatar, Planet, Title };
template <>
const EnumTable& TableOf<AchievementRewardType>();

/// The kinds of rewards as messages name them.
enum class AchievementItemType { None, Avatar, Planet, Title };
template <>
const EnumTable& TableOf<AchievementItemType>();

/// The kinds that the player looks at on the screen of achievements; `Unlock` is the overview of all.
enum class AchievementType { None, Unlock, Avatar, Planet, Title, Season };
template <>
const EnumTable& TableOf<AchievementType>();

/// The kind of an achievement by what it gives, in either form.
template <class Reward>
constexpr AchievementType KindBy(Reward reward) {
    switch (reward) {
        case Reward::Avatar:
            return AchievementType::Avatar;
        case Reward::Planet:
            return AchievementType::Planet;
        case Reward::Title:
            return AchievementType::Title;
        case Reward::None:
            break;
    }
    return AchievementType::None;
}

}  // namespace zorna
