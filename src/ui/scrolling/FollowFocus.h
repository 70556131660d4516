#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class BoundedScrollRect;

/// Brings into the view what the keyboard comes to: with the tab key, or from one field of a form to the next.
[[nodiscard]] Subscription FollowFocus(BoundedScrollRect& view);

}  // namespace zorna
