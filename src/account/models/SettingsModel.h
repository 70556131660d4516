#pragma once

#include "account/models/IUiSettings.h"
#include "account/records/GameSettings.h"
#include "core/results/Report.h"
#include "core/storage/StoredFlag.h"

namespace zorna {

/// The settings of the game account as the server has them, those that stay on the device, and what the player has
/// edited and not saved yet.
class SettingsModel final : public IUiSettings {
public:
    explicit SettingsModel(IPreferences& preferences);

    /// What the server has answered last.
    ReactiveProperty<std::optional<SuccessOrError<GameSettings>>> Settings;

    // The parts of the settings as the server has told them last; absent until then
    template <class T>
    using Block = ReactiveProperty<std::optional<T>>;
    const Block<PlayerSettings>& Player() const { return m_player; }
    const Block<GalaxySettings>& Galaxy() const { return m_galaxy; }
    const Block<EspionageProbeSettings>& EspionageProbe() const { return m_espionageProbe; }
    const Block<EspionageProbeSettings>& EspionageProbeSystem() const { return m_espionageProbeSystem; }
    const Block<MessageSettings>& Messages() const { return m_messages; }
    const Block<WarningSettings>& Warning() const { return m_warning; }
    const Block<VacationSettings>& Vacation() const { return m_vacation; }
    const Block<DeletionSettings>& Deletion() const { return m_deletion; }
    const Block<TutorialModeSettings>& TutorialMode() const { return m_tutorialMode; }
    /// The settings that the player can edit, as the server has told them last.
    const ReactiveProperty<ChangedSettings>& Editable() const { return m_editable; }

    // Settings of this device. `GameDisplaySettings` shows a `SwitchRow` for each, and joins both with `EditFlag`.
    /// In the overview of fleets: a grid, not a list.
    StoredFlag FleetGridView;
    /// Where ships are chosen: a grid, not a list.
    StoredFlag SendFleetGridView;
    /// Slots that a filter leaves out are not even shown as empty ones.
    StoredFlag FullyHideFilteredSlots;
    ReactiveProperty<bool>& ShowLinearMenu() override { return m_showLinearMenu; }
    ReactiveProperty<bool>& ShowMenuLabels() override { return m_showMenuLabels; }

    // Edited and not saved yet
    /// The settings that are shown otherwise than the server has them.
    ReactiveProperty<std::set<SettingTypes>> ChangedSettingTypes;
    ChangedSettings ChangedPendingSettings;
    void DropPendingSettings();

private:
    void UpdateProperties(const GameSettings& settings);

    Block<PlayerSettings> m_player;
    Block<GalaxySettings> m_galaxy;
    Block<EspionageProbeSettings> m_espionageProbe;
    Block<EspionageProbeSettings> m_espionageProbeSystem;
    Block<MessageSettings> m_messages;
    Block<WarningSettings> m_warning;
    Block<VacationSettings> m_vacation;
    Block<DeletionSettings> m_deletion;
    Block<TutorialModeSettings> m_tutorialMode;
    ReactiveProperty<ChangedSettings> m_editable;
    StoredFlag m_showLinearMenu;
    StoredFlag m_showMenuLabels;
    Lifetime m_lifetime;
};

}  // namespace zorna
