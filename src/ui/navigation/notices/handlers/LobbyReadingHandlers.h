#pragma once

#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class IPanelControl;
class UserController;

/// Signs the player out when the lobby no longer takes the session that the device kept, for example because the
/// password was changed elsewhere. He signs in again and learns why.
class EndedSessionHandler final : public FailureHandler {
public:
    EndedSessionHandler(UserController& users, IPanelControl& panels);

private:
    void React(const ApiResponse& response) override;

    UserController& m_users;
    IPanelControl& m_panels;
};

/// Lets failures pass in silence when the open lobby reads something again by itself: it stays as it was.
class LobbyRefreshHandler final : public FailureHandler {
public:
    explicit LobbyRefreshHandler(const UserController& users);
};

}  // namespace zorna
