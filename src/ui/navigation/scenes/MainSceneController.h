#pragma once

#include "core/time/Clock.h"
#include "ui/navigation/scenes/BaseSceneController.h"

namespace zorna {

class INetworkProvider;
class UserController;
class UserModel;

/// Chooses the lobby's first panel, leads back to it when the player signs out, and keeps the open lobby up to date.
class MainSceneController : public BaseSceneController {
    Q_OBJECT
    QML_ELEMENT

public:
    using BaseSceneController::BaseSceneController;

    void InjectDependencies(UserController& userController, const UserModel& userModel, INetworkProvider& network);
    /// Whether the first panel depends on what the lobby says.
    bool NeedsLobby() const;
    void TransitionToNextPanel();

protected:
    void OnCreated() override;

private:
    void SignOut();
    bool IsInMaintenance() const;
    /// Who looks in again later finds the lobby as it is then.
    void OnResumed();
    void Refresh();

    UserController* m_userController = nullptr;
    const UserModel* m_userModel = nullptr;
    INetworkProvider* m_network = nullptr;
    TimePoint m_readAt;
    Subscription m_refresh;
    Lifetime m_lifetime;
};

}  // namespace zorna
