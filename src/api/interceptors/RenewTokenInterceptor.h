#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// The answer to each write brings the security token of the next one. When such an answer gets lost, or another device
/// has used up the token, a new one is fetched; the server would refuse the next write. Without one it is not sent.
///
/// It is fetched at once: a lost order that still arrives after that uses up the token of the next one. So not both are
/// done when the player has given it again.
class RenewTokenInterceptor final : public IInterceptor {
public:
    /// Says whether the server has told the new one.
    using FetchToken = std::function<Task<bool>(std::stop_token)>;

    /// Stands where writes come one at a time.
    explicit RenewTokenInterceptor(FetchToken fetchToken)
        : m_state(std::make_shared<State>(State{std::move(fetchToken)})) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    struct State {
        FetchToken Fetch;
        bool IsLost = false;
    };
    static Task<bool> Renew(std::shared_ptr<State> state, std::stop_token cancellation);
    static Task<Answer> Write(std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next);

    std::shared_ptr<State> m_state;
};

}  // namespace zorna
