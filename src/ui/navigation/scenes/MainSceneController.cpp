#include "ui/navigation/scenes/MainSceneController.h"

#include "account/controllers/UserController.h"
#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/FirstOrNone.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

const Injects<MainSceneController> kInjects;

constexpr PanelEnum kDefaultPanel = PanelEnum::Welcome;
constexpr PanelEnum kPlayerLoggedInPanel = PanelEnum::Lobby_Overview;

}  // namespace

void MainSceneController::InjectDependencies(UserController& userController, const UserModel& userModel) {
    m_userController = &userController;
    m_userModel = &userModel;
}

void MainSceneController::OnCreated() {
    BaseSceneController::OnCreated();
    Signals().Subscribe<SignOutRequestedSignal>([this](const auto&) { SignOut(); }).AddTo(m_lifetime);
    Signals()
        .Subscribe<ConfigurationChangedSignal>([this](const auto&) { TransitionToPanel(kDefaultPanel); })
        .AddTo(m_lifetime);
}

bool MainSceneController::NeedsLobby() const { return m_userController->HasLobbySession(); }

void MainSceneController::TransitionToNextPanel() {
    FirstOrNone(m_userController->UpdateUser())
        .Subscribe([this](const auto& result) {
            const bool isInMaintenance = Panels().CurrentSubPanelType()->Contains(PanelEnum::General_Maintenance);
            if (!isInMaintenance) {
                TransitionToPanel(
                    IsSuccess(result) && m_userModel->IsSignedIn() ? kPlayerLoggedInPanel : kDefaultPanel);
            }
        })
        .WhileEnabled(this);
}

void MainSceneController::SignOut() {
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
