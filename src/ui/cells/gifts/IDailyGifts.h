#pragma once

#include "core/streams/Observable.h"

namespace zorna {

/// Shows the gifts of a new player's first days, from wherever the player comes.
class IDailyGifts {
public:
    virtual ~IDailyGifts() = default;
    /// Reads the gifts and shows them. Ends when that is done.
    virtual Observable<Unit> Show() = 0;
};

}  // namespace zorna
