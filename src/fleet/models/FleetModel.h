#pragma once

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "fleet/records/FleetOperation.h"

namespace zorna {

/// The fleets under way, as the planet's controller fetches them.
class FleetModel final {
public:
    ReactiveProperty<SuccessOrError<FleetOperations>> FleetOperationsResponse{FleetOperations()};
};

}  // namespace zorna
