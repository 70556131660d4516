#pragma once

#include "account/screens/lobby/universes/ServerListEntry.h"

namespace zorna {

class UserController;
class UserModel;

/// A universe that is open to the player.
class MyUniverseListEntry : public ServerListEntry {
    Q_OBJECT
    QML_ELEMENT

public:
    Q_INVOKABLE void OnServerClicked();

protected:
    void Init(int newIndex) override;

private:
    Service<UserController> m_users{this};
    Service<const UserModel> m_userModel{this};
    AccountGroup m_server;
};

}  // namespace zorna
