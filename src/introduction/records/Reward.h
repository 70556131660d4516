#pragma once

#include "api/staticdata/records/Technology.h"
#include "planet/records/Cost.h"

namespace zorna {
enum class RewardType;
}

namespace zorna::ImmersivePlayerIntroduction {

/// What the number beside a technology says: how many units or which level the player gets, or how many on top.
enum class TechnologyType { Amount, AdditionalAmount, Level, AdditionalLevel, Unknown };

struct Technology {
    std::shared_ptr<const Static::Technology> TechnologyDetails;
    TechnologyType TechType = TechnologyType::Amount;
    std::int64_t Value = 0;
    bool operator==(const Technology&) const = default;
};

/// What a task or a chapter brings.
struct Reward {
    zorna::RewardType RewardType{};
    std::vector<Cost> Resources;
    std::vector<Technology> Technologies;
    bool operator==(const Reward&) const = default;
};

}  // namespace zorna::ImmersivePlayerIntroduction

namespace zorna {

template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::TechnologyType>();
template <>
const RecordTable& Wire<ImmersivePlayerIntroduction::Technology>();
template <>
const RecordTable& Wire<ImmersivePlayerIntroduction::Reward>();

}  // namespace zorna
