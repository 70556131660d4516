#pragma once

#include "api/responses/ErrorBodies.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "fleet/records/Unions.h"

namespace zorna {

struct UnionFleetsResponse
    : Report<UnionInvitations, General::ForbiddenError, RequiredLockError, InvalidError, General::Error> {
    using Report::Report;
};

/// The unions of fleets that the player may join.
class UnionModel final {
public:
    explicit UnionModel(const StaticSettingsModel& settings)
        : m_settings(settings) {
        UnionFleetsResponse
            .Subscribe([this](const auto& response) {
                m_invitations = IsSuccess(response) ? std::optional(response->Success()) : std::nullopt;
            })
            .AddTo(m_lifetime);
    }

    /// Whether the game server has unions.
    bool AreUnionsEnabled() const {
        const auto& settings = m_settings.Settings.Value();
        return settings && settings->Features.IsUnionFleetsEnabled;
    }

    /// What the server has answered last.
    ReactiveProperty<std::optional<zorna::UnionFleetsResponse>> UnionFleetsResponse;
    /// Nothing when the last fetch has failed.
    const ReactiveProperty<std::optional<UnionInvitations>>& Invitations() const { return m_invitations; }

private:
    const StaticSettingsModel& m_settings;
    ReactiveProperty<std::optional<UnionInvitations>> m_invitations;
    Lifetime m_lifetime;
};

}  // namespace zorna
