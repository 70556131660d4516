#pragma once

#include "api/records/PlayerName.h"
#include "api/staticdata/records/StaticSettings.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// The rules of the joined game server. Everything is off until they are loaded.
class StaticSettingsModel final : public IPlayerNameFlags {
public:
    StaticSettingsModel();

    ReactiveProperty<std::optional<StaticSettings>> Settings;

    const ReactiveProperty<bool>& AreArtifactsEnabled() const { return m_areArtifactsEnabled; }
    const ReactiveProperty<bool>& IsLifeformEnabled() const { return m_isLifeformEnabled; }
    const ReactiveProperty<bool>& IsAllianceClassEnabled() const { return m_isAllianceClassEnabled; }
    /// The server guides new players.
    const ReactiveProperty<bool>& IsTutorialSupported() const { return m_isTutorialSupported; }
    bool AllowLiveLanguageChange() const override {
        return Settings.Value() && Settings.Value()->Features.AllowLiveLanguageChange;
    }

private:
    ReactiveProperty<bool> m_areArtifactsEnabled;
    ReactiveProperty<bool> m_isLifeformEnabled;
    ReactiveProperty<bool> m_isAllianceClassEnabled;
    ReactiveProperty<bool> m_isTutorialSupported;
    Lifetime m_lifetime;
};

}  // namespace zorna
