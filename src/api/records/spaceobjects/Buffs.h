#pragma once

#include <memory>

#include "core/json/TimeForms.h"

namespace zorna {

namespace Static {
struct Item;
}

/// The effect of an item on a planet or a moon.
struct Buff {
    std::shared_ptr<const Static::Item> Item;
    std::optional<TimePoint> EffectEndTime;
    std::optional<TimePoint> CooldownEndTime;

    /// The end of time for an effect that stays.
    TimePoint EndTime() const { return EffectEndTime.value_or(TimePoint::max()); }
    TimePoint CooldownUntil() const { return CooldownEndTime.value_or(TimePoint::min()); }
    /// What is left of the effect; negative once it has ended.
    Milliseconds Duration() const;
    bool operator==(const Buff&) const = default;
};
template <>
const RecordTable& Wire<Buff>();

using Buffs = std::vector<Buff>;

}  // namespace zorna
