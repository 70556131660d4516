#pragma once

#include "ui/cells/people/IPeopleWindow.h"

namespace zorna {

class INavigation;
class ModalFactory;
class PlayerModel;
class PlayerProfileModel;
class StaticSettingsModel;
class ToolTipController;

/// Leads from any player on the screens to his profile.
class PeopleWindow final : public IPeopleWindow {
public:
    PeopleWindow(INavigation& navigation, ModalFactory& modals, ToolTipController& toasts, const PlayerModel& player,
        PlayerProfileModel& profile, const StaticSettingsModel& rules)
        : m_navigation(navigation)
        , m_modals(modals)
        , m_toasts(toasts)
        , m_player(player)
        , m_profile(profile)
        , m_rules(rules) {}

    void ShowPlayer(const ProfileViewArguments& player) override;
    void ShowOwnProfile() override;
    void ShowOwnAchievements(AchievementType kind) override;

private:
    INavigation& m_navigation;
    ModalFactory& m_modals;
    ToolTipController& m_toasts;
    const PlayerModel& m_player;
    PlayerProfileModel& m_profile;
    const StaticSettingsModel& m_rules;
};

}  // namespace zorna
