#include "account/screens/lobby/overview/Overview.h"

#include <algorithm>

#include "account/controllers/PromotionController.h"
#include "account/controllers/UserController.h"
#include "account/screens/lobby/entrance/Bans.h"
#include "account/screens/lobby/entrance/GameEntrance.h"
#include "account/screens/lobby/overview/LobbyPromotionItem.h"
#include "core/enums/App.h"
#include "core/enums/ButtonStyle.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/formatting/Culture.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/logging/CrashHandler.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/FirstOrNone.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/scenes/SceneManager.h"
#include "ui/kit/buttons/ReactiveButtonExtensions.h"
#include "ui/motion/SlidingImage.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/notices/minigame/MiniGame.h"
#include "ui/navigation/scenes/MainCanvas.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/paging/PageLoader.h"

namespace zorna::Lobby {
namespace {

constexpr const char* kTitle = "Zorna";
constexpr const char* kMaintenance = "SERVER_MAINTENANCE";

/// Fills the text of a button that leads to a server: "{server.ServerName}" and "{server.OnlineCount}". When the
/// server changes, the player has to see that before he can press.
void BindToServer(ButtonSimple& button, const char* key, const std::string& serverName, std::int64_t onlineCount) {
    LocalizedTextField& label = *button.LocalizedText();
    label.AddStringReference("server.ServerName", EscapeMarkup(serverName));
    label.AddStringReference("server.OnlineCount", ToStringWithCulture(onlineCount));
    label.Localize(key);
    button.SetJob(QString::fromStdString(serverName));
}

template <class T>
bool IsLoaded(const ReactiveProperty<UserModel::Response<T>>& response) {
    return IsSuccess(response.Value());
}

}  // namespace

void Overview::OnEnabled() {
    const auto follow = [this](const Pressable& button, void (Overview::*onClick)()) {
        button.OnClickAsObservable().Subscribe([this, onClick](Unit) { (this->*onClick)(); }).WhileEnabled(this);
    };
    follow(*m_startGameButton, &Overview::OnStartGameClicked);
    follow(*m_preferredServerButton, &Overview::OnStartPreferredServerClicked);
    follow(*m_selectUniverseButton, &Overview::OnSelectUniverseClicked);
    m_closeAppButton->OnClickAsObservable().Subscribe([this](Unit) { m_scenes->QuitApp(); }).WhileEnabled(this);
    m_signalBus
        ->Subscribe<ApplicationResumedSignal>([this](const auto&) {
            // The lobby could not be read before, so it is asked again when the player comes back.
            if (!HasLobbysData()) {
                FirstOrNone(m_users->UpdateUser())
                    .Subscribe([this](const auto&) {
                        if (HasLobbysData()) {
                            InitPanel();
                        }
                    })
                    .WhileEnabled(this);
            }
        })
        .WhileEnabled(this);
    if (m_userModel->IsAutoLoginEnabled()) {
        LoginUser();
    } else {
        InitPanel();
    }
}

void Overview::OnDisabled() {
    if (auto* header = LobbyHeader()) {
        header->ToggleMainMenuNavigation(false);
    }
    m_canvas->ToggleSparkleEffect(false);
}

void Overview::UpdateHeader(BaseHeader& /*header*/) {
    if (auto* header = LobbyHeader()) {
        header->ToggleTitle(true);
        header->TitleTextField()->SetText(kTitle);
        header->ToggleBackButton(false);
        header->ToggleMainMenuNavigation(true);
        header->setVisible(true);
    }
}

bool Overview::IsEntering() const { return m_startGameButton->IsBusy() || m_preferredServerButton->IsBusy(); }

QString Overview::Universe() const {
    return m_signInAccountGroup ? QString::fromStdString(m_signInAccountGroup->Group) : QString();
}

bool Overview::IsNewcomer() const { return m_userModel != nullptr && !m_userModel->HasAtLeastOneAccount(); }

void Overview::LoginUser() {
    const GameAccount target = *m_userModel->AutoLoginTargetAccount;
    const bool hasServer = m_userModel->GetAccountGroup(target) != nullptr;
    if (!m_userModel->IsSignedIn() || !hasServer) {
        CrashHandler::CaptureEvent(m_userModel->IsSignedIn() ? "Switch universe failed. Account is null !"
                                                             : "GameScene restart without logged in user!",
            {}, {{"error", "Overview.SidePanel:OnUniverseSelectionClicked(int)"}});
        m_toolTips->ShowErrorForKey("General.CouldNotCreateGameSession");
        InitPanel();
        return;
    }
    // There is no second way into a game meanwhile.
    m_canvas->ToggleLoadingScreen(true);
    // What others tell the player, a notice or the maintenance, leads back here and would come again each time.
    m_userModel->AutoLoginTargetAccount.reset();
    FirstOrNone(m_users->CreateGameSession(target))
        .Subscribe([this, target](const auto& result) {
            if (IsSuccess(result)) {
                m_sceneFader->LoadScene(Scene::GameScene, false);
                return;
            }
            if (result) {
                // It is tried again whenever the player comes back here.
                m_userModel->AutoLoginTargetAccount = target;
                m_toolTips->ShowErrorForKey("General.CouldNotCreateGameSession");
            }
            InitPanel();
        })
        .WhileEnabled(this);
}

bool Overview::HasLobbysData() const {
    return IsLoaded(m_userModel->GameAccountsResponse) && IsLoaded(m_userModel->LobbyAccountGroupResponse) &&
           IsLoaded(m_userModel->UserDataResponse);
}

void Overview::InitPanel() {
    m_canvas->ToggleSparkleEffect(true);
    if (HasLobbysData()) {
        ShowReady();
    } else {
        ShowGeneralError();
    }
    m_canvas->ToggleLoadingScreen(false);
}

void Overview::ShowReady() {
    m_noAccessPanel->setVisible(false);
    m_closeAppButton->Hide();
    m_miniGame->setVisible(false);
    for (ButtonSimple* button : {m_startGameButton, m_preferredServerButton, m_selectUniverseButton}) {
        button->ResetButton();
        button->Show();
    }
    ShowPromotions();
    const auto showServers = [this](const auto&) {
        // An account may still arrive from a join that the player has left. One that arrives during a join needs no
        // buttons, as it leads away.
        if (m_userModel->AvailableServers().Value() && !IsEntering()) {
            InitializeStartGameButton();
            InitializePreferredServerButton();
        }
    };
    m_userModel->AvailableServers().Subscribe(showServers).WhileEnabled(this);
    // The player's own server is not among those that are open, so the list of all servers is followed, too.
    m_userModel->LobbyAccountGroupResponse.Subscribe(showServers).WhileEnabled(this);
    WordTables::SelectedLanguage()
        .Subscribe([this](const auto&) { InitializePreferredServerButton(); })
        .WhileEnabled(this);
}

void Overview::ShowGeneralError() {
    m_astronaut->Hide();
    m_promotionPages->DeletePages();
    for (ButtonSimple* button : {m_startGameButton, m_preferredServerButton, m_selectUniverseButton}) {
        button->Hide();
    }
    ShowGame(false);
    OnBurst(*m_noAccessButton, [this] { ShowGame(true); }).WhileEnabled(this);
    m_miniGame->OnGameOver().Subscribe([this](Unit) { ShowGame(false); }).WhileEnabled(this);
}

/// Shows the small game in the place of the notice that there is nothing else to do.
void Overview::ShowGame(bool isShown) {
    m_miniGame->setVisible(isShown);
    m_noAccessPanel->setVisible(!isShown);
    m_closeAppButton->ToggleVisibility(!isShown);
}

void Overview::ShowPromotions() {
    FirstOrNone(m_promotions->UpdatePromotions())
        .Subscribe([this](const auto& result) {
            const bool hasPromotions = IsSuccess(result) && m_promotions->HasPromotions();
            m_astronaut->setVisible(!hasPromotions);
            m_promotionPages->LoadPages<LobbyPromotionItem>(
                hasPromotions ? m_promotions->Promotions() : std::vector<VadPromotion>());
        })
        .WhileEnabled(this);
}

void Overview::InitializeStartGameButton() {
    const AccountGroup* server = m_userModel->GetLastSignedInServer();
    m_signInAccountGroup = server != nullptr ? std::optional(*server) : std::nullopt;
    emit UniverseChanged();
    BindToServer(*m_startGameButton, "OverviewPanel.PlayNowButton",
        server != nullptr ? server->Name : WordTables::Text("GameAccountPanel.ServerType_0"),
        server != nullptr ? server->OnlinePlayerCount() : 0);
    const GameAccount* account = server != nullptr ? m_userModel->GetAccount(*server) : nullptr;
    const bool isBanned = account != nullptr && account->IsBanned();
    m_startGameButton->SetButtonStyle(isBanned ? ButtonStyle::GOLD : ButtonStyle::UNKNOWN);
}

void Overview::InitializePreferredServerButton() {
    const AccountGroup* server = m_userModel->PreferredServer(Culture::Current());
    m_preferredServerAccountGroup = server != nullptr ? std::optional(*server) : std::nullopt;
    m_preferredServerButton->ToggleVisibility(server != nullptr);
    if (server != nullptr) {
        BindToServer(*m_preferredServerButton, "OverviewPanel.PreferredServer.Button", server->Name,
            server->OnlinePlayerCount());
    }
}

void Overview::OnStartGameClicked() {
    const AccountGroup* server = m_signInAccountGroup ? &*m_signInAccountGroup : nullptr;
    const GameAccount* account = server != nullptr ? m_userModel->GetAccount(*server) : nullptr;
    if (account == nullptr) {
        Await(*m_startGameButton, m_entrance->Enter([&users = *m_users, wanted = m_signInAccountGroup] {
            // The lobby may list no universes today: the player still has his own.
            return wanted ? users.JoinServer(&*wanted) : users.JoinLastPlayedServer();
        }));
        return;
    }
    if (account->IsBanned()) {
        ShowBan(*m_modals, *account);
        return;
    }
    const auto join = [&users = *m_users, account = *account] { return users.CreateGameSession(account); };
    Await(*m_startGameButton, m_entrance->Enter(join, [this](const auto& result) {
        const auto errors = result.Error().ErrorTypes();
        if (std::ranges::find(errors, kMaintenance) == errors.end()) {
            m_toolTips->ShowError(result);
        } else if (auto* modal = m_modals->Create<GenericBackModal>()) {
            modal->SetContentLocaKey("General.MaintenanceNotice").Show();
        }
    }));
}

void Overview::OnStartPreferredServerClicked() {
    const auto join = [&users = *m_users, server = *m_preferredServerAccountGroup] {
        return users.JoinPreferredServer(&server);
    };
    Await(*m_preferredServerButton, m_entrance->EnterNewUniverse(join));
}

void Overview::OnSelectUniverseClicked() {
    Panels().GoTo(m_userModel->HasAtLeastOneAccount() ? Lobby_AccountOverview : Lobby_UniverseOverview);
}

void Overview::Await(ButtonSimple& button, const Observable<Unit>& entering) {
    button.SetBusy();
    entering
        .OnEnd([this, &button] {
            button.ResetButton();
            // The news were dropped while the lobby had to answer the join, so they are asked for again.
            if (!m_promotions->HasPromotions()) {
                ShowPromotions();
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna::Lobby

#include "moc_Overview.cpp"
