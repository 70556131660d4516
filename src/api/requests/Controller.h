#pragma once

#include "api/requests/RequestBuilder.h"
#include "core/time/CancellationTokenFactory.h"

namespace zorna {

/// What all controllers share: operations that stop touching the controller and its models once it is gone.
class Controller {
public:
    Controller(const Controller&) = delete;
    Controller& operator=(const Controller&) = delete;

protected:
    explicit Controller(ICancellationTokenFactory& tokens)
        : m_tokens(tokens) {}
    ~Controller() = default;

    /// Begins an operation. The call gets the shared token of web requests as it is when the request starts.
    template <class R, std::invocable<std::stop_token> F>
    RequestBuilder<R> Request(F call) {
        return RequestBuilder<R>(
            [&tokens = m_tokens, call = std::move(call)] { return call(tokens.Token()); }, m_alive);
    }

    /// While an order still has to know something before it goes out, it holds this: a pause then cancels no request.
    std::shared_ptr<const void> HoldPauses() const { return m_tokens.Hold(); }
    /// Expires with the controller; for callbacks that may come later.
    std::weak_ptr<const void> Alive() const { return m_alive; }

    Lifetime m_lifetime;

private:
    ICancellationTokenFactory& m_tokens;
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

}  // namespace zorna
