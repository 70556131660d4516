#pragma once

#include "api/responses/ErrorBodies.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "forthcoming/Records.h"

namespace zorna {

/// The fleets under way, as the planet's controller fetches them.
class FleetModel final {
public:
    ReactiveProperty<SuccessOrError<FleetOperations>> FleetOperationsResponse{FleetOperations()};
};

using UnionInvitations = UnreadObject;
struct UnionFleetsResponse
    : Report<UnionInvitations, General::ForbiddenError, RequiredLockError, InvalidError, General::Error> {
    using Report::Report;
};

/// The fleets that fly together.
class UnionModel final {
public:
    explicit UnionModel(const StaticSettingsModel& settings)
        : m_settings(settings) {}

    bool AreUnionsEnabled() const {
        const auto& settings = m_settings.Settings.Value();
        return settings && settings->Features.IsUnionFleetsEnabled;
    }
    ReactiveProperty<std::optional<zorna::UnionFleetsResponse>> UnionFleetsResponse;

private:
    const StaticSettingsModel& m_settings;
};

}  // namespace zorna
