#include "ui/navigation/scenes/MainSceneController.h"

#include "account/controllers/PromotionController.h"
#include "account/controllers/UserController.h"
#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/FirstOrNone.h"
#include "shell/connectivity/WhenConnected.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/scenes/IRetryOffer.h"

namespace zorna {
namespace {

constexpr PanelEnum kDefaultPanel = PanelEnum::Welcome;
constexpr PanelEnum kPlayerLoggedInPanel = PanelEnum::Lobby_Overview;
constexpr std::chrono::minutes kStaysTrue(1);

}  // namespace

void MainSceneController::OnCreated() {
    BaseSceneController::OnCreated();
    m_readAt = Clock::Current().UtcNow();
    Signals().Subscribe<ApplicationResumedSignal>([this](const auto&) { OnResumed(); }).AddTo(m_lifetime);
    Signals().Subscribe<SignOutRequestedSignal>([this](const auto&) { SignOut(); }).AddTo(m_lifetime);
    Signals()
        .Subscribe<ConfigurationChangedSignal>([this](const auto&) { TransitionToPanel(kDefaultPanel); })
        .AddTo(m_lifetime);
}

void MainSceneController::TransitionToNextPanel() {
    FirstOrNone(m_userController->UpdateUser())
        .Subscribe([this](const auto& result) {
            if (IsInMaintenance()) {
                return;
            }
            const bool isIn = IsSuccess(result) && m_userModel->IsSignedIn();
            // When the lobby gives no answer, a player whom the device remembers need not sign in: he can try again.
            m_retry = !isIn && m_userController->HasLobbySession()
                          ? m_failure->OfferRetry([this] { TransitionToNextPanel(); })
                          : Subscription();
            if (m_retry.IsDisposed()) {
                TransitionToPanel(isIn ? kPlayerLoggedInPanel : kDefaultPanel);
            }
        })
        .WhileEnabled(this);
}

bool MainSceneController::IsInMaintenance() const {
    return Panels().CurrentSubPanelType()->Contains(PanelEnum::General_Maintenance);
}

void MainSceneController::OnResumed() {
    const TimePoint now = Clock::Current().UtcNow();
    if (now - m_readAt > kStaysTrue) {
        m_readAt = now;
        m_refresh = WhenConnected(*m_network).SubscribeOnce([this](Unit) { Refresh(); });
    }
}

void MainSceneController::Refresh() {
    const auto leaveMaintenance = [this](PanelEnum next) {
        if (IsInMaintenance()) {
            TransitionToPanel(next);
            Panels().ClearGoBackTargets();
        }
    };
    if (!m_userController->HasLobbySession()) {
        leaveMaintenance(kDefaultPanel);
        return;
    }
    FirstOrNone(m_userController->Refresh())
        .Subscribe([leaveMaintenance](const auto& result) {
            if (IsSuccess(result)) {
                leaveMaintenance(kPlayerLoggedInPanel);
            }
        })
        .WhileEnabled(this);
}

void MainSceneController::SignOut() {
    // The lobby answers one request after the other, and nobody waits for its news any more.
    m_promotions->CancelUpdate();
    m_userController->SignOut()
        .SubscribeOnce([](const auto&) {},
            [this] {
                TransitionToPanel(kDefaultPanel);
                Panels().ClearGoBackTargets();
            })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_MainSceneController.cpp"
