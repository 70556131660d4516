#pragma once

#include "core/streams/Subscription.h"
#include "core/time/ICancellationTokenFactory.h"

namespace zorna {

class ApplicationEvent;
class SignalBus;

/// The one cancellation of all web requests of a scene. It strikes when the app pauses or quits, when the player signs
/// out and when a scene loads; requests that start afterwards run under a new token.
class CancellationTokenFactory final : public ICancellationTokenFactory {
public:
    CancellationTokenFactory(SignalBus& signalBus, const ApplicationEvent& applicationEvent);
    ~CancellationTokenFactory() override { Dispose(); }

    std::stop_token Token() const override { return m_cancellationTokenSource.get_token(); }
    std::shared_ptr<const void> Hold() const override { return m_hold; }
    /// Whether an order still has to know something before it goes out.
    bool IsHeld() const { return m_hold.use_count() > 1; }
    /// Cancels all requests for good: every later token is a cancelled one.
    void Dispose();

private:
    void Cancel();

    std::stop_source m_cancellationTokenSource;
    std::shared_ptr<const void> m_hold = std::make_shared<char>();
    Lifetime m_lifetime;
};

}  // namespace zorna
