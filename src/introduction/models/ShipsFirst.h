#pragma once

#include <memory>

namespace zorna {

class PlanetModel;
class TechnologyModel;
struct ImiAction;

/// Ships that an action needs and that are not on the player's planet are built before it.
class ShipsFirst {
public:
    ShipsFirst(const TechnologyModel& technologies, const PlanetModel& planet)
        : m_technologies(technologies)
        , m_planet(planet) {}

    /// What the player is to do now. As long as ships are being built that is nothing, and the action's type unknown.
    std::shared_ptr<const ImiAction> StepFor(const std::shared_ptr<const ImiAction>& action) const;

private:
    const TechnologyModel& m_technologies;
    const PlanetModel& m_planet;
};

}  // namespace zorna
