#pragma once

#include <QQmlComponent>

#include "core/streams/Draft.h"
#include "core/time/WithinASecond.h"
#include "player/records/PlayerProfile.h"
#include "player/screens/profile/DashboardDropdown.h"
#include "ui/kit/components/FilledItems.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class DataDropdown;
class Form;
class LocalizedTextField;
class PlayerProfileController;
class PlayerProfileModel;
class ToggleButton;
class ToldOperations;
class ToolTipController;

/// What the player shows of himself, and to whom. A new name holds at once, all else within a second.
class PlayerProfileEditPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* currentName MEMBER m_currentName)
    Q_PROPERTY(zorna::Form* name MEMBER m_name)
    Q_PROPERTY(zorna::DataDropdown* gender MEMBER m_genderChoice)
    Q_PROPERTY(zorna::ToggleButton* globalProfile MEMBER m_globalSwitch)
    Q_PROPERTY(zorna::ToggleButton* profileVisible MEMBER m_profileSwitch)
    Q_PROPERTY(zorna::ToggleButton* achievementsVisible MEMBER m_achievementsSwitch)
    Q_PROPERTY(QQmlComponent* figureLook MEMBER m_figureLook)
    Q_PROPERTY(QQuickItem* figures MEMBER m_figurePlace)
    /// The profile is there, to be changed.
    Q_PROPERTY(bool ready MEMBER m_isReady NOTIFY Changed)
    /// How many more figures and switches there may be.
    Q_PROPERTY(int room MEMBER m_room NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Follow(const PlayerProfile& profile);
    /// The profile with all that the player has changed.
    PlayerProfile Edited() const;
    void Save();
    void ShowFiguresSoon();
    void ShowFigures();
    void ChangeFigure(DashboardDropdown::Change change);

    Service<PlayerProfileController> m_controller{this};
    Service<PlayerProfileModel> m_model{this};
    Service<ToldOperations> m_told{this};
    Service<ToolTipController> m_toasts{this};
    LocalizedTextField* m_currentName = nullptr;
    Form* m_name = nullptr;
    DataDropdown* m_genderChoice = nullptr;
    ToggleButton* m_globalSwitch = nullptr;
    ToggleButton* m_profileSwitch = nullptr;
    ToggleButton* m_achievementsSwitch = nullptr;
    QQmlComponent* m_figureLook = nullptr;
    QQuickItem* m_figurePlace = nullptr;
    FilledItems<DashboardDropdown> m_figures;

    Draft<GenderType> m_gender;
    Draft<bool> m_isGlobal;
    Draft<bool> m_isVisible;
    Draft<bool> m_showsAchievements;
    /// The figures in the order in which they are saved.
    Draft<std::vector<DashboardTypes>> m_sections;
    /// The figures in the order in which the player sees them.
    std::vector<DashboardTypes> m_order;
    Subscription m_showing;
    WithinASecond m_saving{[this] { Save(); }};
    bool m_isReady = false;
    int m_room = 0;
};

}  // namespace zorna
