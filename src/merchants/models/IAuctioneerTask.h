#pragma once

#include <optional>

#include "core/container/AppWide.h"
#include "core/results/Report.h"
#include "core/streams/Observable.h"

namespace zorna {

/// At times the player's daily tasks ask for a bid at the auctioneer, and a visit counts as one. Whoever knows the
/// tasks implements this.
class IAuctioneerTask : public AppWide<IAuctioneerTask> {
public:
    virtual ~IAuctioneerTask() = default;
    /// The title of the task, in the player's language; nothing when none waits for a bid.
    virtual std::optional<std::string> WaitingTask() const = 0;
    /// Succeeds when the server has accepted the bid.
    virtual Observable<SuccessOrError<>> PostAuctioneerBid() = 0;
};

}  // namespace zorna
