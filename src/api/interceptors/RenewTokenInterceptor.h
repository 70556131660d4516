#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// The answer to each write brings the security token of the next one. When such an answer gets lost, the next write
/// waits for a new token; the server would refuse it. Without one it is not sent. The same goes for a token that
/// another device has used up. What costs the player nothing goes out once more by itself when that helps.
class RenewTokenInterceptor final : public IInterceptor {
public:
    /// Gives whether there is one.
    using FetchToken = std::function<Task<bool>(std::stop_token)>;

    /// Stands where writes come one at a time.
    explicit RenewTokenInterceptor(FetchToken fetchToken)
        : m_fetchToken(std::move(fetchToken)) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    struct State {
        bool isLost = false;
        /// The last write was refused for its token.
        bool wasRefused = false;
    };
    static Task<Answer> Write(
        std::shared_ptr<State> state, FetchToken fetchToken, std::shared_ptr<RequestMessage> request, Next next);

    FetchToken m_fetchToken;
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

}  // namespace zorna
