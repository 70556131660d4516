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

    /// Nothing for that of the current planet. The position does not count.
    std::optional<Coordinate> System;
    /// Marked until the player looks at something else.
    std::optional<Coordinate> Found;
    void Reset() {
        System.reset();
        Found.reset();
    }

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
