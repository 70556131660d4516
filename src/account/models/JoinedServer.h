#pragma once

#include "account/models/GameModel.h"
#include "account/models/UserModel.h"
#include "api/staticdata/IJoinedServer.h"

namespace zorna {

/// The server of the selected game account.
class JoinedServer final : public IJoinedServer {
public:
    JoinedServer(const UserModel& user, const GameModel& game)
        : m_user(user)
        , m_game(game) {}

    std::string AccountGroup() const override {
        const auto& account = m_user.SelectedAccount().Value();
        return account ? account->AccountGroup : "";
    }
    const std::optional<GameVersion>& Version() const override { return m_game.GameVersion.Value(); }

private:
    const UserModel& m_user;
    const GameModel& m_game;
};

}  // namespace zorna
