#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// The tokens that authorise requests to a game server.
class IGameSession {
public:
    virtual ~IGameSession() = default;
    virtual void AddSessionToRequest(RequestMessage& request) = 0;
    virtual void UpdateSessionFromResponse(const ResponseMessage& response) = 0;
    virtual void SetSecurityToken(std::string_view token) = 0;
};

/// Gives each game request its tokens and takes over those that the answer renews.
class SessionTokenInterceptor final : public IInterceptor {
public:
    explicit SessionTokenInterceptor(IGameSession& session)
        : m_session(session) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    IGameSession& m_session;
};

}  // namespace zorna
