#pragma once

#include "core/streams/Observable.h"

namespace zorna {

/// The gifts of a new player's first days, for whatever leads to them.
class IDailyGifts {
public:
    virtual ~IDailyGifts() = default;
    /// Reads what there is, and shows it. Ends when that is done.
    virtual Observable<Unit> Show() = 0;
};

}  // namespace zorna
