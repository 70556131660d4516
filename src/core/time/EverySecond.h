#pragma once

#include "core/streams/Observable.h"

namespace zorna {

/// A signal as each second of the server's clock begins, while the player can see the app. All followers share one
/// timer, which runs only while there are any.
Observable<Unit> EverySecond();

}  // namespace zorna
