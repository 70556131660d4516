#pragma once

#include "account/session/ISessionTokenProvider.h"
#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// Gives each lobby request the session and takes over the one that an answer renews.
class LobbySessionInterceptor final : public IInterceptor {
public:
    explicit LobbySessionInterceptor(ISessionTokenProvider& session)
        : m_session(session) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    ISessionTokenProvider& m_session;
};

}  // namespace zorna
