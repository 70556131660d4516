#pragma once

#include "app/links/IAction.h"
#include "core/streams/Subscription.h"

namespace zorna {

class DeepLinkWatcher;
class GameManager;
class IPanelControl;
class SceneManager;
class SignalBus;
class UserModel;
enum class PanelEnum : std::int32_t;
struct OpeningPanel;

/// Follows the pending link once the player is signed in and the scene has its data and its first screen. That screen
/// waits for the link meanwhile, so that it does not flash up before another scene, and stands behind what the link
/// opens: the way back leads there, and a broken link leaves the player there.
class DeepLinkExecutor {
public:
    DeepLinkExecutor(DeepLinkWatcher& deepLinkWatcher, SceneManager& sceneManager, IPanelControl& panelControl,
        SignalBus& signalBus, const GameManager& game, const UserModel& user, const LinkActions& actions);

private:
    bool IsDue() const;
    void OnOpeningPanel(const OpeningPanel& opening);
    void Follow();
    void Execute();
    void OpenHeldBack();

    DeepLinkWatcher& m_deepLinkWatcher;
    SceneManager& m_sceneManager;
    IPanelControl& m_panelControl;
    SignalBus& m_signalBus;
    const GameManager& m_game;
    const UserModel& m_user;
    const LinkActions& m_actions;
    bool m_hasFirstScreen = false;
    PanelEnum m_heldBack{};
    Subscription m_waiting;
    Lifetime m_lifetime;
};

}  // namespace zorna
