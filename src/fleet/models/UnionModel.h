#pragma once

#include <optional>

#include "api/responses/ErrorBodies.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/json/TextOrForm.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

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
