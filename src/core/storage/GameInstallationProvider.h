#pragma once

#include "core/storage/IGameInstallationProvider.h"

namespace zorna {

class IPreferences;

/// Makes the id on the first run and keeps it for all later ones.
class GameInstallationProvider final : public IGameInstallationProvider {
public:
    explicit GameInstallationProvider(IPreferences& preferences)
        : m_preferences(preferences) {}

    const std::string& InstallationId() override;
    std::string_view InstallationIdKey() const override { return "wm-installation-id"; }

private:
    IPreferences& m_preferences;
    std::string m_instId;
};

}  // namespace zorna
