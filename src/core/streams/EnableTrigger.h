#pragma once

#include <functional>
#include <vector>

#include "core/streams/Subscription.h"

namespace zorna {

/// A screen component, for the subscriptions that it keeps while it is enabled: it tells them when it is not any more.
class EnableTrigger {
public:
    EnableTrigger() = default;
    EnableTrigger(const EnableTrigger&) = delete;
    EnableTrigger& operator=(const EnableTrigger&) = delete;
    virtual ~EnableTrigger() { End(false); }

    void Keep(Subscription subscription, std::function<void()> onDisable);
    /// Ends this enable period: for each subscription its own action first, then its disposal.
    void Disable() { End(true); }

private:
    struct Kept {
        Subscription subscription;
        std::function<void()> onDisable;
    };
    void End(bool runActions);

    std::vector<Kept> m_kept;
};

}  // namespace zorna
