#pragma once

#include <memory>

#include "core/json/TimeForms.h"
#include "core/values/Coordinate.h"

namespace zorna {

enum class RelocateBlockingReasonType : std::uint8_t;
enum class RelocationStateType : std::uint8_t;
enum class ResourceType;
enum class SpaceObjectType : std::uint8_t;

namespace Static {
struct Technology;
}

/// What holds the relocation of a planet back.
struct RelocateBlockingReason {
    RelocateBlockingReasonType Reason{};
    std::vector<ResourceType> MissingResources;
    std::shared_ptr<const Static::Technology> Technology;
    SpaceObjectType SiblingSpaceObjectType{};
    bool operator==(const RelocateBlockingReason&) const = default;
};

/// The move of a planet to another position: waiting for its time, or cooling down after it.
struct Relocation {
    RelocationStateType State{};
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
