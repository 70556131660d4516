#pragma once

#include "core/results/IErrorToast.h"
#include "core/time/FrameLoop.h"

namespace zorna {

/// Ends the stream of an order that consists of several requests. Whoever has left the screen where he gave it believes
/// that it is done, so he still learns when it has failed.
template <class R>
void PublishOrder(const Subject<R>& order, const R& result) {
    if (auto* toast = IErrorToast::FindCurrent(); toast != nullptr && !result.IsSuccess() && !order.HasFollowers()) {
        toast->ShowErrorToast(result.LocalizedError());
    }
    OnNextOnce(order, result);
}

}  // namespace zorna
