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
    using ServerListEntry::ServerListEntry;

    void InjectDependencies(UserController& users, const UserModel& userModel);
    Q_INVOKABLE void OnServerClicked();

protected:
    void Init(int newIndex) override;

private:
    UserController* m_users = nullptr;
    const UserModel* m_userModel = nullptr;
    AccountGroup m_server;
};

}  // namespace zorna
