#include "app/connections/PeopleWindow.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/panels/PlayerPanels.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "player/screens/profile/AvatarsProfileModal.h"
#include "shell/dialogs/INavigation.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void PeopleWindow::ShowPlayer(const ProfileViewArguments& player) {
    const auto& own = m_player.Player().Value();
    const bool isOwn =
        own && (player.ProfileId.empty() ? own->Id == player.PlayerId : own->PlatformUserId == player.ProfileId);
    const auto& rules = m_rules.Settings.Value();
    if (rules && !rules->Features.AvatarsSupported()) {
        m_toasts.ShowInfoForKey("General.ComingSoon");
    } else if (isOwn) {
        ShowOwnProfile();
    } else if (player.ProfileId.empty() && player.PlayerId == 0) {
        m_toasts.ShowErrorForKey("General.Error.FeatureTemporarilyUnavailable");
    } else if (auto* modal = m_modals.Create<AvatarsProfileModal>()) {
        modal->Show(player);
    }
}

void PeopleWindow::ShowOwnProfile() {
    m_profile.SelectedTab = PlayerProfileModel::Tab::Profile;
    m_navigation.GoTo(Game_Player_Profile);
}

void PeopleWindow::ShowOwnAchievements(AchievementType kind) {
    const bool isOverview = kind == AchievementType::Unlock || kind == AchievementType::None;
    m_profile.SelectedAchievementTypeFilter = isOverview ? "" : ToEnumMemberString(kind);
    m_profile.SelectedTab = PlayerProfileModel::Tab::Achievements;
    m_navigation.GoTo(Game_Player_Profile);
}

}  // namespace zorna
