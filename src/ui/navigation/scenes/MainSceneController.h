#pragma once

#include "core/time/Clock.h"
#include "ui/navigation/scenes/BaseSceneController.h"

namespace zorna {

class INetworkProvider;
class IRetryOffer;
class PromotionController;
class UserController;
class UserModel;

/// Chooses the lobby's first panel, leads back to it when the player signs out, and keeps the open lobby up to date.
class MainSceneController : public BaseSceneController {
    Q_OBJECT
    QML_ELEMENT

public:
    void TransitionToNextPanel();

protected:
    void OnCreated() override;

private:
    void SignOut();
    bool IsInMaintenance() const;
    /// Reads the lobby again when the player comes back to the app after a while.
    void OnResumed();
    void Refresh();

    Service<UserController> m_userController{this};
    Service<const UserModel> m_userModel{this};
    Service<PromotionController> m_promotions{this};
    Service<INetworkProvider> m_network{this};
    Service<IRetryOffer> m_failure{this};
    TimePoint m_readAt;
    Subscription m_refresh;
    Subscription m_retry;
    Lifetime m_lifetime;
};

}  // namespace zorna
