#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

class GameSession;

/// Gives each game request its tokens and takes over those that the answer renews.
class SessionTokenInterceptor final : public IInterceptor {
public:
    explicit SessionTokenInterceptor(GameSession& session)
        : m_session(session) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    GameSession& m_session;
};

}  // namespace zorna
