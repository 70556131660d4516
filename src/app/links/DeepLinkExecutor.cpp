#include "app/links/DeepLinkExecutor.h"

#include <algorithm>

#include "account/models/UserModel.h"
#include "app/links/DeepLinkWatcher.h"
#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/Combine.h"
#include "core/time/FrameLoop.h"
#include "shell/scenes/SceneManager.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

/// What the lobby and the game begin with.
constexpr PanelEnum kFirstScreens[] = {PanelEnum::Lobby_Overview, PanelEnum::Game_HomePlanet_Overview_HomeWorld};

}  // namespace

DeepLinkExecutor::DeepLinkExecutor(DeepLinkWatcher& deepLinkWatcher, SceneManager& sceneManager,
    IPanelControl& panelControl, SignalBus& signalBus, const GameManager& game, const UserModel& user,
    const LinkActions& actions)
    : m_deepLinkWatcher(deepLinkWatcher)
    , m_sceneManager(sceneManager)
    , m_panelControl(panelControl)
    , m_signalBus(signalBus)
    , m_game(game)
    , m_user(user)
    , m_actions(actions) {
    signalBus.Subscribe<OpeningPanel>([this](const OpeningPanel& opening) { OnOpeningPanel(opening); })
        .AddTo(m_lifetime);
    signalBus
        .Subscribe<SceneLoadFailed>([this](const SceneLoadFailed&) {
            m_deepLinkWatcher.Take();
            OpenHeldBack();
        })
        .AddTo(m_lifetime);
    WhenAny(deepLinkWatcher.DeepLink(), game.IsAllDataLoaded(), user.GameAccounts(), user.UserData())
        .Subscribe([this](Unit) { Follow(); })
        .AddTo(m_lifetime);
}

/// The link waits for the player's accounts, too: without them the game would take him for a newcomer.
bool DeepLinkExecutor::IsDue() const {
    return m_deepLinkWatcher.HasLink() && m_game.IsAllDataLoaded().Value() && m_user.IsSignedIn() &&
           m_user.GameAccounts().Value().has_value();
}

void DeepLinkExecutor::OnOpeningPanel(const OpeningPanel& opening) {
    const auto first = std::ranges::find_first_of(opening.Targets, kFirstScreens);
    if (first == opening.Targets.end() || std::exchange(m_hasFirstScreen, true) || !IsDue()) {
        return;
    }
    m_heldBack = *first;
    opening.Cancel = true;
    Follow();
}

void DeepLinkExecutor::Follow() {
    m_hasFirstScreen = m_hasFirstScreen && m_user.IsSignedIn();
    if (m_hasFirstScreen && IsDue()) {
        // The screens that are being opened at this moment are there after two frames.
        m_waiting = EndOfFrame().Subscribe(
            [this](std::int64_t) { m_waiting = EndOfFrame().Subscribe([this](std::int64_t) { Execute(); }); });
    }
}

void DeepLinkExecutor::Execute() {
    if (!IsDue()) {
        OpenHeldBack();
        return;
    }
    const Scene scene = m_deepLinkWatcher.DeepLink()->Scene;
    const bool isElsewhere = scene != m_sceneManager.CurrentScene().Value();
    if (isElsewhere && scene != Scene::Unknown && m_deepLinkWatcher.TryOtherScene()) {
        if (scene == Scene::MainScene) {
            // The player's last orders go out before he leaves the game.
            m_signalBus.Fire(SimpleButtonPressed{ButtonType::SIDE_LOBBY});
        } else {
            m_sceneManager.LoadScene(scene);
        }
        return;
    }
    const DeepLink link = m_deepLinkWatcher.Take();
    OpenHeldBack();
    const auto action = std::ranges::find(m_actions.All, link.CommandName, &IAction::CommandName);
    if (isElsewhere || action == m_actions.All.end()) {
        LogWarning("[DeepLink] Nothing follows " + link.ToString());
        return;
    }
    (*action)->Execute(link);
}

void DeepLinkExecutor::OpenHeldBack() {
    if (const PanelEnum panel = std::exchange(m_heldBack, PanelEnum::Unknown); panel != PanelEnum::Unknown) {
        m_panelControl.GoTo(panel);
        m_panelControl.ClearGoBackTargets();
    }
}

}  // namespace zorna
