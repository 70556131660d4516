#pragma once

#include <optional>
#include <string>

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// The answer to each write brings the security token of the next one. When such an answer gets lost, or another device
/// has used up the token, a new one is fetched; the server would refuse the next write. Without one it is not sent.
///
/// The server takes each token once. So one that is still good after a write without an answer shows that the server
/// has not heard it, and that nobody has changed anything since: it goes out again with the same token, and is done
/// once even if both arrive. Of a server that has left the token as it was after an answered write, nothing is
/// concluded.
class RenewTokenInterceptor final : public IInterceptor {
public:
    /// Gives the new one, if the server tells it.
    using FetchToken = std::function<Task<std::optional<std::string>>(std::stop_token)>;

    /// Stands where writes come one at a time.
    explicit RenewTokenInterceptor(FetchToken fetchToken)
        : m_fetchToken(std::move(fetchToken)) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    struct State {
        bool isLost = false;
        /// The last write was refused for its token.
        bool wasRefused = false;
        /// The last one that was done has not used up its token.
        bool isKept = false;
    };
    static Task<Answer> Write(
        std::shared_ptr<State> state, FetchToken fetchToken, std::shared_ptr<RequestMessage> request, Next next);

    FetchToken m_fetchToken;
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

}  // namespace zorna
