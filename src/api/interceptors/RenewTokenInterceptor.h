#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// The answer to each write brings the security token of the next one. When such an answer gets lost, or another device
/// has used up the token, a new one is fetched, for the server would refuse the next write. Without one, none is sent.
///
/// The token is fetched at once, not with the next write: a lost order that still arrives uses it up. So the server
/// refuses the same order when the player has given it again, instead of doing both.
class RenewTokenInterceptor final : public IInterceptor {
public:
    /// Fetches a new token, and gives the answer to that.
    using FetchToken = std::function<Task<std::shared_ptr<ApiResponse>>(std::stop_token)>;

    /// Belongs behind the link that lets writes go one at a time.
    explicit RenewTokenInterceptor(FetchToken fetchToken)
        : m_state(std::make_shared<State>(State{std::move(fetchToken)})) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    struct State {
        FetchToken Fetch;
        bool IsLost = false;
        /// A notice has told the player why the server gives no new one.
        bool IsTold = false;
    };
    static Task<bool> Renew(std::shared_ptr<State> state, std::stop_token cancellation);
    static Task<Answer> Write(std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next);

    std::shared_ptr<State> m_state;
};

}  // namespace zorna
