#pragma once

#include "api/records/TechnologyAmounts.h"
#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "core/enums/Unknown.h"
#include "core/json/TimeForms.h"
#include "fleet/records/Cargo.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

namespace Galaxy {

/// A movement that a phalanx sees: one fleet, or several that fly together.
struct Phalanx {
    struct Fleet {
        BasicSpaceObject Source;
        std::optional<std::int64_t> Speed;
        std::vector<Ship> Ships;
        std::vector<zorna::Cargo> Cargo;
        bool operator==(const Fleet&) const = default;
    };

    /// When the fleet arrives.
    TimePoint Timestamp;
    FleetOperationType Operation = kUnknown<FleetOperationType>;
    MissionTypes MissionType{};
    std::optional<std::int64_t> TotalUnitCount;
    std::vector<Fleet> Fleets;
    /// Where the fleet is going.
    BasicSpaceObject Target;
    bool operator==(const Phalanx&) const = default;
};

/// What the server says before missiles are fired.
struct MissileAttack {
    /// How long the missiles fly, in seconds.
    std::int64_t FlightDuration = 0;
};

}  // namespace Galaxy

using Phalanxes = std::vector<Galaxy::Phalanx>;

template <>
const RecordTable& Wire<Galaxy::Phalanx::Fleet>();
template <>
const RecordTable& Wire<Galaxy::Phalanx>();
template <>
const RecordTable& Wire<Galaxy::MissileAttack>();

}  // namespace zorna
