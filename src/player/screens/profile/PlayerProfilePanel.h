#pragma once

#include "ui/cells/places/WorldFace.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class AchievementController;
class AchievementsModel;
class AchievementsTab;
class PlayerModel;
class PlayerProfileController;
class PlayerProfileModel;
class ProfileOverview;
class TabView;
class ToolTipController;

/// The player's own page: who he is, and what he has achieved.
class PlayerProfilePanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TabView* tabs MEMBER m_tabs)
    Q_PROPERTY(zorna::ProfileOverview* profile MEMBER m_profile)
    Q_PROPERTY(zorna::AchievementsTab* achievements MEMBER m_achievements)
    Q_PROPERTY(bool onAchievements MEMBER m_isOnAchievements NOTIFY Changed)
    /// The look of the player's current planet.
    Q_PROPERTY(zorna::WorldFace world READ World NOTIFY WorldChanged)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void ChooseTab(int tab);
    Q_INVOKABLE void Edit();
    Q_INVOKABLE void Search();

signals:
    void WorldChanged();

protected:
    void OnEnabled() override;

private:
    const WorldFace& World() const { return m_world; }

    Service<PlayerProfileModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    Service<AchievementController> m_controller{this};
    Service<PlayerProfileController> m_profiles{this};
    Service<const AchievementsModel> m_titles{this};
    Service<ToolTipController> m_toasts{this};
    TabView* m_tabs = nullptr;
    ProfileOverview* m_profile = nullptr;
    AchievementsTab* m_achievements = nullptr;
    bool m_isOnAchievements = false;
    WorldFace m_world;
};

}  // namespace zorna
