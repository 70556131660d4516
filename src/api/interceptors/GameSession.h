#pragma once

#include "api/transport/HttpMessages.h"

namespace zorna {

/// The header of the token that each write needs.
inline constexpr const char* kSecurityTokenKey = "api-security-token";

/// A value that authorises requests: it travels in a header of its own, and answers renew it.
class HeaderToken {
public:
    explicit HeaderToken(std::string key)
        : m_key(std::move(key)) {}

    void AddToRequest(RequestMessage& request) const;
    void UpdateFromResponse(const ResponseMessage& response);
    /// A blank token is none.
    void SetToken(std::string_view token);
    bool HasToken() const { return !m_currentToken.empty(); }

private:
    std::string m_key;
    std::string m_currentToken;
};

/// The game session goes with every game request, the security token with each that changes something.
class GameSession {
public:
    void AddSessionToRequest(RequestMessage& request);
    void UpdateSessionFromResponse(const ResponseMessage& response);

    bool HasSession() const { return m_sessionToken.HasToken(); }
    void SetSessionToken(std::string_view token) { m_sessionToken.SetToken(token); }
    void SetSecurityToken(std::string_view token) { m_securityToken.SetToken(token); }
    void Clear();

private:
    HeaderToken m_sessionToken{"wm-game-session"};
    HeaderToken m_securityToken{kSecurityTokenKey};
};

}  // namespace zorna
