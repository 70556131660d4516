#pragma once

#include "core/results/Report.h"
#include "core/streams/Observable.h"

namespace zorna {

class PlanetController;

/// The planet's controller fetches the fleets, too.
class FleetController final {
public:
    explicit FleetController(PlanetController& planets)
        : m_planets(planets) {}

    Observable<SuccessOrError<>> UpdateFleetOperations();

private:
    PlanetController& m_planets;
};

}  // namespace zorna
