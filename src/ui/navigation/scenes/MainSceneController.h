#pragma once

#include "ui/navigation/scenes/BaseSceneController.h"

namespace zorna {

class UserController;
class UserModel;

/// Chooses the lobby's first panel, and leads back to it when the player signs out.
class MainSceneController : public BaseSceneController {
    Q_OBJECT
    QML_ELEMENT

public:
    using BaseSceneController::BaseSceneController;

    void InjectDependencies(UserController& userController, const UserModel& userModel);
    /// Whether the first panel depends on what the lobby says.
    bool NeedsLobby() const;
    void TransitionToNextPanel();

protected:
    void OnCreated() override;

private:
    void SignOut();

    UserController* m_userController = nullptr;
    const UserModel* m_userModel = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna
