#pragma once

#include "account/models/ChangedSettings.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "core/streams/Draft.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class AmountInput;
class DataDropdown;
class SettingsController;
class SettingsModel;
class StaticSettingsModel;
class ToggleButton;
class ToldOperations;
class TutorialModel;

/// How the player spies, is guided and is warned. Nothing holds before it is saved, and who leaves discards the rest.
class GameGameSettings : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::AmountInput* probes MEMBER m_numberOfEspionageProbes)
    Q_PROPERTY(zorna::AmountInput* systemProbes MEMBER m_numberOfEspionageSystemProbes)
    Q_PROPERTY(zorna::DataDropdown* targetType MEMBER m_targetTypeDropdown)
    Q_PROPERTY(zorna::DataDropdown* playerStatus MEMBER m_playerStatusDropdown)
    Q_PROPERTY(zorna::AmountInput* ignoreEspionage MEMBER m_ignoreEspionage)
    Q_PROPERTY(zorna::ToggleButton* veteran MEMBER m_veteranToggle)
    Q_PROPERTY(zorna::ToggleButton* highlight MEMBER m_highlightToggle)
    Q_PROPERTY(zorna::ToggleButton* outlawWarning MEMBER m_outlawWarningToggle)
    Q_PROPERTY(zorna::ToggleButton* bonusCapWarning MEMBER m_bonusCapWarningToggle)
    Q_PROPERTY(zorna::Pressable* saveButton MEMBER m_saveButton)
    Q_PROPERTY(zorna::Pressable* discardButton MEMBER m_discardButton)
    /// The server lets one spy on a whole system.
    Q_PROPERTY(bool spiesOnSystems MEMBER m_spiesOnSystems NOTIFY Changed)
    Q_PROPERTY(bool guides MEMBER m_guides NOTIFY Changed)
    Q_PROPERTY(bool modified MEMBER m_isModified NOTIFY Changed)

public:
    using BaseSubPanel::BaseSubPanel;
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void FollowStored();
    /// A control for a draft. When that has to be saved, it is entered as pending.
    template <class Control, class T>
    void Offer(Control& control, Draft<T>& draft, SettingTypes type, std::optional<T> ChangedSettings::* pending);
    void Set(bool& flag, bool value);
    Observable<Unit> SaveSettings();
    void Reset();

    Service<SettingsController> m_controller{this};
    Service<SettingsModel> m_model{this};
    Service<const TutorialModel> m_tutorial{this};
    Service<const StaticSettingsModel> m_staticSettings{this};
    Service<ToldOperations> m_told{this};

    AmountInput* m_numberOfEspionageProbes = nullptr;
    AmountInput* m_numberOfEspionageSystemProbes = nullptr;
    DataDropdown* m_targetTypeDropdown = nullptr;
    DataDropdown* m_playerStatusDropdown = nullptr;
    AmountInput* m_ignoreEspionage = nullptr;
    ToggleButton* m_veteranToggle = nullptr;
    ToggleButton* m_highlightToggle = nullptr;
    ToggleButton* m_outlawWarningToggle = nullptr;
    ToggleButton* m_bonusCapWarningToggle = nullptr;
    Pressable* m_saveButton = nullptr;
    Pressable* m_discardButton = nullptr;

    Draft<std::int64_t> m_probes;
    Draft<std::int64_t> m_systemProbes;
    Draft<SpaceObjectType> m_targets{SpaceObjectType::PlanetAndMoon};
    Draft<ActivityState> m_players{ActivityState::Both};
    Draft<std::int64_t> m_ignoredMinutes;
    Draft<bool> m_isVeteran;
    Draft<bool> m_showsHighlights;
    Draft<bool> m_warnsOutlaw;
    Draft<bool> m_warnsBonusCap;
    Drafts m_drafts;
    /// For each control, what enters its value into its draft.
    std::vector<std::function<void()>> m_entries;
    bool m_spiesOnSystems = false;
    bool m_guides = false;
    bool m_isModified = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
