#pragma once

#include <functional>

#include "core/results/Localizable.h"
#include "core/time/FrameLoop.h"

namespace zorna {

/// Shows the problem of a failed order in a toast if nobody hears of it, as the player may have left the screen.
/// `isHeard` is asked only when the result is published: an immediate result has no follower before.
void TellUnheard(Localizable problem, std::function<bool()> isHeard);

/// Ends the stream of an order.
template <class R>
void PublishOrder(const Subject<R>& order, const R& result) {
    if constexpr (requires { result.LocalizedError(); }) {
        if (!result.IsSuccess()) {
            TellUnheard(result.LocalizedError(), [order] { return order.HasFollowers(); });
        }
    }
    OnNextOnce(order, result);
}

}  // namespace zorna
