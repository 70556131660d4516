#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// The answer to each write brings the security token of the next one. When such an answer gets lost, the next write
/// waits for a new token; the server would refuse it. Without one it is not sent. What costs
/// the player nothing goes out once more by itself when that helps.
class RenewTokenInterceptor final : public IInterceptor {
public:
    /// Gives whether there is one.
    using FetchToken = std::function<Task<bool>(std::stop_token)>;

    /// Stands where writes come one at a time.
    explicit RenewTokenInterceptor(FetchToken fetchToken)
        : m_fetchToken(std::move(fetchToken)) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    static Task<Answer> Write(
        std::shared_ptr<bool> isLost, FetchToken fetchToken, std::shared_ptr<RequestMessage> request, Next next);

    FetchToken m_fetchToken;
    std::shared_ptr<bool> m_isLost = std::make_shared<bool>(false);
};

}  // namespace zorna
