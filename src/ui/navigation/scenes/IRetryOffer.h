#pragma once

#include <functional>

#include "core/streams/Subscription.h"

namespace zorna {

/// A message that tells of a failure and can offer to try again.
class IRetryOffer {
public:
    virtual ~IRetryOffer() = default;
    /// Offers to try again, for as long as the subscription is held. Does nothing while no such message is in sight.
    virtual Subscription OfferRetry(std::function<void()> retry) = 0;
};

}  // namespace zorna
