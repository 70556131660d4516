#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class BoundedScrollRect;

/// Brings an item into the view when the keyboard moves the focus to it, with the tab key or from one field of a form
/// to the next, or a screen reader does.
[[nodiscard]] Subscription FollowFocus(BoundedScrollRect& view);

}  // namespace zorna
