#include "player/screens/profile/PlayerProfilePanel.h"

#include "core/enums/Players.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/streams/Combine.h"
#include "player/controllers/AchievementController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/AchievementsModel.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "player/screens/achievements/AchievementsTab.h"
#include "player/screens/profile/ProfileOverview.h"
#include "ui/choices/tabs/TabView.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void PlayerProfilePanel::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"PlayerProfile.Profile.Title"}); }

void PlayerProfilePanel::OnEnabled() {
    m_profile->OnFailed()
        .Subscribe([this](const Localizable& reason) {
            if (!reason.Key.empty()) {
                m_toasts->ShowError(reason);
            }
            Panels().Leave(GetPanelType());
        })
        .WhileEnabled(this);
    WhenAny(m_player->SpaceObjects(), m_player->CurrentSpaceObjectId())
        .Subscribe([this](Unit) {
            if (const BasicSpaceObject* here = m_player->GetSpaceObject(m_player->CurrentSpaceObjectId().Value())) {
                m_world = WorldFace(*here);
                emit WorldChanged();
            }
        })
        .WhileEnabled(this);
    m_model->SelectedTab
        .Subscribe([this](PlayerProfileModel::Tab tab) {
            m_tabs->Select(static_cast<int>(tab));
            m_isOnAchievements = tab == PlayerProfileModel::Tab::Achievements;
            emit Changed();
            if (!m_isOnAchievements) {
                const auto& own = m_player->Player().Value();
                m_profile->ShowProfile({.ProfileId = own ? own->PlatformUserId : ""});
            } else if (!m_model->Profile->has_value()) {
                // It tells what the player wears, and could not be read as the game began.
                m_profiles->UpdatePlayerProfile(ProfileVisibilityType::Local);
            }
        })
        .WhileEnabled(this);
    m_model->Profile
        .Subscribe([this](const std::optional<PlayerProfile>& profile) {
            if (profile && profile->CurrentTitle.Name.empty() && m_titles->UnlockedTitles().empty()) {
                // A player who wears no title reads whether he could wear one. He may have earned his first one since.
                m_controller->UpdateAchievements(AchievementRewardType::Title).OnEnd({}).WhileEnabled(this);
            }
        })
        .WhileEnabled(this);
}

void PlayerProfilePanel::ChooseTab(int tab) { m_model->SelectedTab = static_cast<PlayerProfileModel::Tab>(tab); }

void PlayerProfilePanel::Edit() { Panels().GoTo(Game_Player_Profile_Edit); }

void PlayerProfilePanel::Search() { m_achievements->ShowSearch(); }

}  // namespace zorna

#include "moc_PlayerProfilePanel.cpp"
