#include "fleet/models/FleetModel.h"

#include <algorithm>

#include "core/enums/Missions.h"
#include "core/results/ResultStreams.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/EverySecond.h"

namespace zorna {
namespace {

bool HasArrived(const FleetOperation& leg) { return leg.TimeUntilArrival() <= Milliseconds::zero(); }

}  // namespace

FleetModel::FleetModel(const SignalBus& signalBus)
    : m_signals(signalBus) {
    OnSucceeded(FleetOperationsResponse)
        .Subscribe([this](zorna::FleetOperations operations) {
            std::erase_if(operations, HasArrived);
            m_operations = std::move(operations);
        })
        .AddTo(m_lifetime);
    m_operations
        .Subscribe([this](const zorna::FleetOperations& operations) {
            FleetGroups groups = zorna::Grouped(operations);
            for (FleetGroup& group : groups) {
                const auto before = std::ranges::find(m_groups.Value(), group.FleetId(), &FleetGroup::FleetId);
                if (before != m_groups->end()) {
                    group.Remember(*before);
                }
            }
            m_groups = std::move(groups);
            if (operations.empty()) {
                m_arrivals.Dispose();
            } else if (m_arrivals.IsDisposed()) {
                m_arrivals = EverySecond().Subscribe([this](Unit) { RemoveArrived(); });
            }
        })
        .AddTo(m_lifetime);
}

void FleetModel::RemoveArrived() {
    const auto& operations = m_operations.Value();
    const auto first = std::ranges::min_element(operations, {}, &FleetOperation::OperationCompletionTime);
    if (first == operations.end() || !HasArrived(*first)) {
        return;
    }
    const bool isColonyFounded =
        first->Type() == MissionTypes::Colonization && first->Operation == FleetOperation::OperationType::Leave;
    const auto place = first - operations.begin();
    m_operations.Change([place](zorna::FleetOperations& all) {
        all.erase(all.begin() + place);
        return true;
    });
    if (isColonyFounded) {
        m_signals.Fire(NewPlanetColonizedSignal());
    }
}

}  // namespace zorna
