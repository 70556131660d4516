#include "player/screens/profile/AvatarsProfileModal.h"

#include "core/streams/Combine.h"
#include "player/screens/profile/ProfileOverview.h"
#include "social/controllers/BuddiesController.h"
#include "social/models/BuddiesModel.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/people/PeopleActions.h"

namespace zorna {
namespace {
const Injects<AvatarsProfileModal> kInjects;
}

void AvatarsProfileModal::InjectDependencies(
    BuddiesController& buddies, const BuddiesModel& buddiesModel, PeopleActions& people, ToolTipController& toasts) {
    m_buddies = &buddies;
    m_buddiesModel = &buddiesModel;
    m_people = &people;
    m_toasts = &toasts;
}

void AvatarsProfileModal::Show(const ProfileViewArguments& player) {
    m_player = player;
    m_canWrite = player.PlayerId != 0 && player.ProfileVisibilityType != ProfileVisibilityType::Global;
    SetShowCloseButton(true);
    Show();
    m_profile->OnFailed()
        .Subscribe([this](const Localizable& reason) {
            if (!reason.Key.empty()) {
                m_toasts->ShowError(reason);
            }
            Close();
        })
        .WhileEnabled(this);
    m_profile->ShowProfile(player);
    if (!m_canWrite) {
        emit Changed();
        return;
    }
    m_buddies->UpdateBuddies();
    WhenAny(m_buddiesModel->BuddiesResponse, m_buddiesModel->BuddyRequestsSent())
        .Subscribe([this](Unit) {
            // Until that is known, nobody is taken for a stranger.
            m_canAdd =
                IsSuccess(m_buddiesModel->BuddiesResponse.Value()) && !m_buddiesModel->IsBuddy(m_player.PlayerId);
            emit Changed();
        })
        .WhileEnabled(this);
}

void AvatarsProfileModal::Write() {
    Close();
    m_people->Write(m_player.PlayerId, m_player.PlayerName);
}

void AvatarsProfileModal::AddBuddy() { m_people->AskToBeBuddies(m_player.PlayerId, m_player.PlayerName); }

}  // namespace zorna

#include "moc_AvatarsProfileModal.cpp"
