#pragma once

#include <functional>

#include "core/streams/Subscription.h"

namespace zorna {

/// The message that tells of a failure can offer to try again.
class IRetryOffer {
public:
    virtual ~IRetryOffer() = default;
    /// Nothing while no such message is in sight. The offer stands for as long as the subscription is held.
    virtual Subscription OfferRetry(std::function<void()> retry) = 0;
};

}  // namespace zorna
