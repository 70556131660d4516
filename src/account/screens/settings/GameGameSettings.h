#pragma once

#include "account/records/ChangedSettings.h"
#include "core/streams/Draft.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class DataDropdown;
class SettingsController;
class SettingsModel;
class StaticSettingsModel;
class ToldOperations;
class TutorialModel;

/// How the player spies, is guided and is warned. Nothing holds before it is saved; changes that are not saved are
/// dropped when he leaves.
class GameGameSettings : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::DataDropdown* targetType MEMBER m_targetTypeDropdown)
    Q_PROPERTY(zorna::DataDropdown* playerStatus MEMBER m_playerStatusDropdown)
    Q_PROPERTY(zorna::Pressable* saveButton MEMBER m_saveButton)
    Q_PROPERTY(zorna::Pressable* discardButton MEMBER m_discardButton)
    /// The server lets one spy on a whole system.
    Q_PROPERTY(bool spiesOnSystems MEMBER m_spiesOnSystems NOTIFY Changed)
    Q_PROPERTY(bool guides MEMBER m_guides NOTIFY Changed)
    Q_PROPERTY(bool modified MEMBER m_isModified NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    /// Each control of a kind edits the setting whose name it has in the look.
    template <class Control>
    void Edit();
    void ShowStored();
    void Set(bool& flag, bool value);
    Observable<Unit> SaveSettings();
    void Reset();

    Service<SettingsController> m_controller{this};
    Service<SettingsModel> m_model{this};
    Service<const TutorialModel> m_tutorial{this};
    Service<const StaticSettingsModel> m_staticSettings{this};
    Service<ToldOperations> m_told{this};

    DataDropdown* m_targetTypeDropdown = nullptr;
    DataDropdown* m_playerStatusDropdown = nullptr;
    Pressable* m_saveButton = nullptr;
    Pressable* m_discardButton = nullptr;

    std::map<SettingTypes, Draft<std::int64_t>> m_edits;
    Drafts m_drafts;
    bool m_spiesOnSystems = false;
    bool m_guides = false;
    bool m_isModified = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
