#pragma once

#include <memory>

#include "core/enums/Unknown.h"
#include "planet/records/BuildOptions.h"

namespace zorna {

/// The technology that a slot of the lifeform's research holds.
struct LifeformTechSlotMapper {
    std::int64_t SlotId = 0;
    std::shared_ptr<const Static::Technology> Technology;
    bool operator==(const LifeformTechSlotMapper&) const = default;
};
template <>
const RecordTable& Wire<LifeformTechSlotMapper>();

/// What can be done with a whole tier of the lifeform's research: its reset, or taking that back.
struct LifeformTechAction {
    PositionActionType Type = kUnknown<PositionActionType>;
    zorna::NotPossibleReasons NotPossibleReasons;
    std::vector<Cost> Costs;
    std::optional<TimePoint> PossibleUntil;
    std::vector<LifeformTechSlotMapper> Technologies;
    bool operator==(const LifeformTechAction&) const = default;
};
template <>
const RecordTable& Wire<LifeformTechAction>();

}  // namespace zorna
