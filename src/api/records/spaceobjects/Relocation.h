#pragma once

#include <memory>

#include "core/enums/Galaxy.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/TimeForms.h"
#include "core/values/Coordinate.h"

namespace zorna {

namespace Static {
struct Technology;
}

/// What holds the relocation of a planet back.
struct RelocateBlockingReason {
    RelocateBlockingReasonType Reason = RelocateBlockingReasonType::Unknown;
    std::vector<ResourceType> MissingResources;
    std::shared_ptr<const Static::Technology> Technology;
    SpaceObjectType SiblingSpaceObjectType = SpaceObjectType::Planet;
    bool operator==(const RelocateBlockingReason&) const = default;
};
template <>
const RecordTable& Wire<RelocateBlockingReason>();

/// The move of a planet to another position: waiting for its time, or cooling down after it.
struct Relocation {
    RelocationStateType State = RelocationStateType::Unknown;
    std::optional<TimePoint> ExecutionTime;
    std::optional<Coordinate> TargetCoordinates;
    std::vector<RelocateBlockingReason> ExecBlockingReasons;
    std::optional<TimePoint> EndTime;
    std::optional<std::int64_t> SpaceObjectId;
    bool operator==(const Relocation&) const = default;
};
template <>
const RecordTable& Wire<Relocation>();

}  // namespace zorna
