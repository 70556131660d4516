#pragma once

#include "core/streams/ReactiveProperty.h"
#include "fleet/records/JumpGateTargets.h"

namespace zorna {

class PlanetModel;
class TechnologyModel;

enum class JumpGateStatus { Unknown, NotOnMoon, RequirementNotMet, Updating, Available, Cooldown };

/// The jump gate of the moon that the player looks at. While it is being read again, its targets stay.
class JumpGateModel final {
public:
    struct State {
        JumpGateStatus Status = JumpGateStatus::Unknown;
        /// Nothing when the gate is ready.
        std::optional<TimePoint> Cooldown;
        std::vector<BasicOwnableSpaceObject> Targets;
        /// The server did not want to tell the targets.
        bool IsRefused = false;
        bool operator==(const State&) const = default;
    };

    JumpGateModel(const PlanetModel& planet, const TechnologyModel& technologies)
        : m_planet(planet)
        , m_technologies(technologies) {}

    ReactiveProperty<State> JumpGate;

    /// Also true while nothing is known of the moon's buildings: then the server knows.
    bool IsJumpGatePresent() const;
    /// Whether the player is offered the gate.
    bool CanShowJumpGate() const;
    bool IsOnMoon() const;

private:
    const PlanetModel& m_planet;
    const TechnologyModel& m_technologies;
};

}  // namespace zorna
