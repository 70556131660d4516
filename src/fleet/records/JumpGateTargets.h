#pragma once

#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "core/json/TimeForms.h"
#include "player/records/StatusPlayer.h"

namespace zorna {

/// A moon to which ships can jump.
struct BasicOwnableSpaceObject : BasicSpaceObject {
    StatusPlayer Owner;
    bool operator==(const BasicOwnableSpaceObject&) const = default;
};
template <>
const RecordTable& Wire<BasicOwnableSpaceObject>();

/// Where the gate of a moon leads to, and when it has cooled down.
struct JumpGateTargets {
    std::optional<TimePoint> Cooldown;
    std::vector<BasicOwnableSpaceObject> Targets;
    bool operator==(const JumpGateTargets&) const = default;
};
template <>
const RecordTable& Wire<JumpGateTargets>();

}  // namespace zorna
