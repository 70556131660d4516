#pragma once

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "fleet/models/FleetGroup.h"

namespace zorna {

class SignalBus;

/// The fleets under way that concern the player: their own and those of others. The planet's controller fetches them;
/// what arrives leaves by itself, one leg each second.
class FleetModel final {
public:
    explicit FleetModel(const SignalBus& signalBus);

    /// What the server has answered last.
    ReactiveProperty<SuccessOrError<zorna::FleetOperations>> FleetOperationsResponse{zorna::FleetOperations()};

    /// The fleets that could be read last; a failure leaves them as they were.
    const ReactiveProperty<zorna::FleetOperations>& FleetOperations() const { return m_operations; }
    const ReactiveProperty<FleetGroups>& Grouped() const { return m_groups; }

private:
    void RemoveArrived();

    const SignalBus& m_signals;
    ReactiveProperty<zorna::FleetOperations> m_operations;
    ReactiveProperty<FleetGroups> m_groups;
    Subscription m_arrivals;
    Lifetime m_lifetime;
};

}  // namespace zorna
