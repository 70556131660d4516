#include "app/connections/GamePlayer.h"

#include "account/models/SettingsModel.h"
#include "account/models/UserModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Players.h"
#include "introduction/models/TutorialModel.h"
#include "introduction/screens/firstlogin/IntroSelectionModal.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerModel.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

std::int64_t GamePlayer::PlayerId() const { return m_player.PlayerId().Value(); }

void GamePlayer::LoadGameContext() {
    m_user.EndFirstTime();
    m_profiles.UpdatePlayerProfile(ProfileVisibilityType::Local);
}

bool GamePlayer::IsIntroductionDue() const {
    const auto& account = m_user.SelectedAccount().Value();
    // Only settings that were read can say that the player has not chosen his level yet.
    const bool hasNoLevel =
        IsSuccess(m_settings.Settings.Value()) && m_tutorial.ExperienceLevel.Value() == ExperienceLevel::Unknown;
    return (account && account->IsFirstTimeUser) || (m_staticSettings.IsTutorialSupported().Value() && hasNoLevel);
}

EnableTrigger* GamePlayer::ShowIntroduction() {
    auto* modal = m_modals.Create<IntroSelectionModal>(false);
    if (modal != nullptr) {
        modal->Show();
    }
    return modal;
}

}  // namespace zorna
