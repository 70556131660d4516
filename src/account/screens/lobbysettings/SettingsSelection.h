#pragma once

#include <QPointer>

#include "account/screens/lobbysettings/ISettingsOption.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class AccountSettingsProvider;
class DataDropdown;
class ILocalizationProvider;
class IPreferences;
class ModalFactory;
class SceneManager;
class ToggleButton;

/// The settings of this device. Saved ones hold with the next scene, and so the lobby is loaded anew.
class SettingsSelection : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::DataDropdown* language MEMBER m_language)
    Q_PROPERTY(zorna::ToggleButton* navigationBars MEMBER m_navigationBars)
    /// The phone has some that can be hidden.
    Q_PROPERTY(bool hasNavigationBars MEMBER m_hasNavigationBars NOTIFY Changed)
    Q_PROPERTY(zorna::ToggleButton* joinConfirmation MEMBER m_joinConfirmation)
    Q_PROPERTY(zorna::Pressable* saveButton MEMBER m_saveButton)

public:
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"LobbyOverview.SideBar.Setting"}); }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    template <class Control, class T>
    void Offer(Control& control, T stored, std::function<void(const T&)> store);
    void AskToSave();
    void Save();

    Service<IPreferences> m_preferences{this};
    Service<ILocalizationProvider> m_texts{this};
    Service<AccountSettingsProvider> m_settings{this};
    Service<ModalFactory> m_modals{this};
    Service<SceneManager> m_scenes{this};
    DataDropdown* m_language = nullptr;
    ToggleButton* m_navigationBars = nullptr;
    ToggleButton* m_joinConfirmation = nullptr;
    Pressable* m_saveButton = nullptr;
    std::vector<std::unique_ptr<ISettingsOption>> m_options;
    bool m_hasNavigationBars = false;
};

}  // namespace zorna
