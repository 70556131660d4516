#pragma once

#include <memory>

#include "core/enums/Enumeration.h"
#include "core/json/TimeForms.h"

namespace zorna {

namespace Static {
struct Technology;
}

/// The repair of a wreck field's ships.
struct RepairOrder {
    enum class Action { Unknown, Claim };

    /// From when on the player may fetch the ships, and when they come by themselves.
    struct Time {
        TimePoint MinimumEndTime;
        TimePoint AutomaticEndTime;

        Milliseconds Minimum() const;
        Milliseconds Automatically() const;
        bool operator==(const Time&) const = default;
    };

    struct RepairTechnology {
        std::shared_ptr<const Static::Technology> Technology;
        std::int64_t AmountReadyToClaim = 0;
        std::int64_t Amount = 0;
        bool operator==(const RepairTechnology&) const = default;
    };

    std::vector<Action> Actions;
    Time ClaimTime;
    TimePoint RepairEndTime;
    std::vector<RepairTechnology> Technologies;

    /// Negative once the moment has passed, as the other times that are left.
    Milliseconds RemainingRepairTime() const;
    bool operator==(const RepairOrder&) const = default;
};
template <>
const EnumTable& TableOf<RepairOrder::Action>();
template <>
const RecordTable& Wire<RepairOrder::Time>();
template <>
const RecordTable& Wire<RepairOrder::RepairTechnology>();
template <>
const RecordTable& Wire<RepairOrder>();

}  // namespace zorna
