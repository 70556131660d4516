#include "player/screens/profile/AvatarsProfileModal.h"

#include "player/screens/profile/ProfileOverview.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/people/PeopleActions.h"
#include "ui/people/Strangers.h"

namespace zorna {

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
    m_strangers->Look();
    m_strangers->OnKnown()
        .Subscribe([this](Unit) {
            m_canAdd = m_strangers->Contains(m_player.PlayerId);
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
