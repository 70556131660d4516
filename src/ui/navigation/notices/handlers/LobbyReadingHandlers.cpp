#include "ui/navigation/notices/handlers/LobbyReadingHandlers.h"

#include "account/controllers/UserController.h"
#include "core/enums/PanelEnum.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

bool IsUser(const ApiResponse& response) { return response.Method() == "GET" && response.Url() == "user/me"; }

/// Whether the lobby has ended the session. The answer to a sign-out does not count, as the player has ended it
/// himself.
bool IsEndedSession(const ApiResponse& response) {
    constexpr std::int64_t kUnauthorized = 401;
    return (ApiResponseExtensions::IsInvalidSession(response) && response.Method() != "DELETE") ||
           (response.Code() == kUnauthorized && IsUser(response));
}

bool IsRead(const ApiResponse& response) {
    return IsUser(response) || (response.Method() == "GET" && response.Url().starts_with("user/me/account"));
}

}  // namespace

EndedSessionHandler::EndedSessionHandler(UserController& users, IPanelControl& panels)
    : FailureHandler(IsEndedSession)
    , m_users(users)
    , m_panels(panels) {}

void EndedSessionHandler::React(const ApiResponse&) {
    // Other requests with the same session are refused as well; only the first refusal leads to the welcome.
    if (m_users.HasLobbySession()) {
        m_users.EndSession();
        m_panels.GoTo(PanelEnum::Welcome);
        m_panels.ClearGoBackTargets();
    }
}

LobbyRefreshHandler::LobbyRefreshHandler(const UserController& users)
    : FailureHandler([&users](const ApiResponse& response) { return users.IsRefreshing() && IsRead(response); }) {}

}  // namespace zorna
