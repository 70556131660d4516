#include "ui/navigation/notices/maintenance/MaintenancePanel.h"

#include "shell/scenes/SceneManager.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

const Injects<MaintenancePanel> kInjects;

constexpr int kBurst = 5;
constexpr Milliseconds kPauseAfterBurst = 1s;

}  // namespace

void MaintenancePanel::OnEnabled() {
    ParentPanel::OnEnabled();
    ShowGame(false);
    m_miniGame->OnGameOver().Subscribe([this](Unit) { ShowGame(false); }).WhileEnabled(this);
    m_closeButton->OnClickAsObservable().Subscribe([this](Unit) { m_sceneManager->QuitApp(); }).WhileEnabled(this);
    m_button->OnClickAsObservable().Subscribe([this](Unit) { OnSecretClicked(); }).WhileEnabled(this);
}

void MaintenancePanel::OnSecretClicked() {
    ++m_burst;
    m_burstEnd = Subscription(Clock::Current().After(kPauseAfterBurst, [this] {
        if (std::exchange(m_burst, 0) >= kBurst) {
            ShowGame(true);
        }
    }));
}

void MaintenancePanel::ShowGame(bool isShown) {
    m_miniGame->setVisible(isShown);
    m_button->ToggleVisibility(!isShown);
    m_closeButton->ToggleVisibility(!isShown);
}

}  // namespace zorna

#include "moc_MaintenancePanel.cpp"
