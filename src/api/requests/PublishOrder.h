#pragma once

#include <functional>

#include "core/results/Localizable.h"
#include "core/time/FrameLoop.h"

namespace zorna {

/// Who has left the screen where he gave an order still learns when it has failed. Whether he has shows only when the
/// result is published: one that is there at once has no follower yet.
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
