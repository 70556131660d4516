#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class BoundedScrollRect;

/// Brings an item into the view when the keyboard moves the focus to it: with the tab key, or from one field of a form
/// to the next.
[[nodiscard]] Subscription FollowFocus(BoundedScrollRect& view);

}  // namespace zorna
