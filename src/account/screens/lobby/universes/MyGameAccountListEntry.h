#pragma once

#include "account/screens/lobby/universes/ServerListEntry.h"

namespace zorna {

class UserController;
class UserModel;

/// One of the player's game accounts.
class MyGameAccountListEntry : public ServerListEntry {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* accountName MEMBER m_accountName)
    Q_PROPERTY(zorna::LocalizedTextField* rank MEMBER m_rank)
    Q_PROPERTY(QQuickItem* vacationMode MEMBER m_vacationMode)

public:
    Q_INVOKABLE void OnSelectAccountClicked();

protected:
    void Init(int newIndex) override;

private:
    LocalizedTextField* m_accountName = nullptr;
    LocalizedTextField* m_rank = nullptr;
    QQuickItem* m_vacationMode = nullptr;
    Service<UserController> m_users{this};
    Service<const UserModel> m_userModel{this};
    GameAccount m_account;
};

}  // namespace zorna
