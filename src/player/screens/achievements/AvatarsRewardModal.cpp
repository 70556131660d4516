#include "player/screens/achievements/AvatarsRewardModal.h"

#include "player/models/AchievementsModel.h"
#include "player/screens/achievements/AchievementActions.h"

namespace zorna {

void AvatarsRewardModal::Show(const std::string& taskId) {
    m_taskId = taskId;
    SetShowCloseButton(true);
    Refresh();
    Show();
    m_actions->OnChanged().Subscribe([this](Unit) { Refresh(); }).WhileEnabled(this);
}

void AvatarsRewardModal::Refresh() {
    if (const auto* task = m_model->FindTask(m_taskId)) {
        m_face = m_actions->FaceOf(*task);
        emit Changed();
    }
}

void AvatarsRewardModal::ToggleStar() { m_actions->ToggleStar(m_taskId); }

void AvatarsRewardModal::Wear() {
    if (const auto* task = m_model->FindTask(m_taskId)) {
        m_actions->Wear(*task);
    }
}

}  // namespace zorna

#include "moc_AvatarsRewardModal.cpp"
