#include "app/connections/GamePlayer.h"

#include "account/models/UserModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Players.h"
#include "introduction/models/TutorialModel.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerModel.h"

namespace zorna {

std::int64_t GamePlayer::PlayerId() const { return m_player.PlayerId().Value(); }

void GamePlayer::LoadGameContext() { m_profiles.UpdatePlayerProfile(ProfileVisibilityType::Local); }

bool GamePlayer::IsIntroductionDue() const {
    const auto& account = m_user.SelectedAccount().Value();
    return (account && account->IsFirstTimeUser) || (m_staticSettings.IsTutorialSupported().Value() &&
                                                        m_tutorial.ExperienceLevel.Value() == ExperienceLevel::Unknown);
}

}  // namespace zorna
