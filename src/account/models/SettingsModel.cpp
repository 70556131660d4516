#include "account/models/SettingsModel.h"

namespace zorna {
namespace {

constexpr const char* kFullyHideFilteredSlotsKey = "GalaxySettings.FullyHideFilteredSlots";

}  // namespace

SettingsModel::SettingsModel(IPreferences& preferences)
    : FleetGridView(preferences, "FleetGridView", true)
    , SendFleetGridView(preferences, "SendFleetGridView", false)
    , FullyHideFilteredSlots(preferences, kFullyHideFilteredSlotsKey, false)
    , m_showLinearMenu(preferences, "NavigationType", true)
    , m_showMenuLabels(preferences, "NavigationWithLabels", true) {
    Settings
        .Subscribe([this](const auto& result) {
            if (IsSuccess(result)) {
                UpdateProperties(result->Success());
            }
        })
        .AddTo(m_lifetime);
}

void SettingsModel::UpdateProperties(const GameSettings& settings) {
    m_player = settings.Player;
    m_galaxy = settings.Galaxy;
    m_espionageProbe = settings.EspionageProbe;
    m_espionageProbeSystem = settings.EspionageProbeSystem;
    m_messages = settings.Messages;
    m_warning = settings.Warning;
    m_vacation = settings.Vacation;
    m_deletion = settings.Deletion;
    m_tutorialMode = settings.TutorialMode;
    m_editable = settings.Editable;
}

void SettingsModel::DropPendingSettings() {
    ChangedPendingSettings = {};
    ChangedSettingTypes = std::set<SettingTypes>();
}

}  // namespace zorna
