#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

/// The answer to each write brings the security token of the next one. When such an answer gets lost, the next write
/// waits for a new token; the server would refuse it. Without one it is not sent. What another device has used up the
/// token of goes out once more by itself, and so does whatever else is no order of the player's when that helps.
class RenewTokenInterceptor final : public IInterceptor {
public:
    /// Gives whether there is one.
    using FetchToken = std::function<Task<bool>(std::stop_token)>;

    /// Stands where writes come one at a time. `onRefused` hears of each token that was used up elsewhere.
    explicit RenewTokenInterceptor(
        FetchToken fetchToken, std::function<void()> onRefused = [] {})
        : m_with(std::make_shared<const Callbacks>(Callbacks{std::move(fetchToken), std::move(onRefused)})) {}
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    struct Callbacks {
        RenewTokenInterceptor::FetchToken FetchToken;
        std::function<void()> OnRefused;
    };
    static Task<Answer> Write(std::shared_ptr<bool> isLost, std::shared_ptr<const Callbacks> with,
        std::shared_ptr<RequestMessage> request, Next next);

    std::shared_ptr<const Callbacks> m_with;
    std::shared_ptr<bool> m_isLost = std::make_shared<bool>(false);
};

}  // namespace zorna
