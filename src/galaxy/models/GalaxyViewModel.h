#pragma once

#include <optional>

#include "core/streams/Subscription.h"
#include "core/values/Coordinate.h"

namespace zorna {

class PlanetModel;

/// Where the galaxy's screen is, also while it is closed. It follows the player to another planet.
class GalaxyViewModel final {
public:
    explicit GalaxyViewModel(const PlanetModel& planet);

    /// The system in sight, of which the position does not count; nothing stands for the system of the current planet.
    std::optional<Coordinate> System;
    /// A place that the player has looked for. It is marked until he looks at something else.
    std::optional<Coordinate> Found;
    void Reset() {
        System.reset();
        Found.reset();
    }

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
