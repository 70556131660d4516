#pragma once

#include "fleet/records/FleetOperation.h"

namespace zorna {

/// One fleet with the legs that are still ahead of it, the current one first. There is always one.
struct FleetGroup {
    /// An end of the journey. It also stands for a leg: the start for the current one, the target for the last one.
    enum class Targets { None, StartPlanet, TargetPlanet };

    std::vector<FleetOperation> Legs;
    /// How much of the way out the fleet had flown when it turned; less than 1 if it was called back.
    float TurnedAt = 1;

    const FleetOperation& Current() const { return Legs.front(); }
    std::int64_t FleetId() const { return Current().FleetId; }
    /// Where the fleet is heading now.
    Targets CurrentTarget() const;
    const FleetOperation::Origin& Origin(Targets end) const;
    /// How far the current leg has come, from 0 to 1.
    float Progress() const;
    /// Where the fleet is between its ends, from 0 at its start to 1 at its target.
    float Place() const;
    /// Keeps what the server does not tell of a fleet any more, but was known of it before.
    void Remember(const FleetGroup& before);
    /// When the leg ends. A fleet on its last leg has no other.
    std::optional<TimePoint> ArrivalTime(Targets leg) const;
    /// How long it would take if the fleet was called back now, if that is known.
    std::optional<Milliseconds> WayHome() const;

    bool operator==(const FleetGroup&) const = default;

private:
    const FleetOperation* Leg(Targets leg) const;
};

using FleetGroups = std::vector<FleetGroup>;

/// The theme's colour that says whose side a fleet is on.
std::string ToneOf(const FleetOperation& fleet);
/// The word for what this colour and the fleet's direction say, if there is one.
std::string SideKeyOf(const FleetGroup& fleet);

/// The fleets in the order in which the server lists their current legs, without the legs that have ended.
FleetGroups Grouped(const FleetOperations& operations);

}  // namespace zorna
