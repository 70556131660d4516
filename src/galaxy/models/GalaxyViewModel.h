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
    void Reset() { System.reset(); }

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
