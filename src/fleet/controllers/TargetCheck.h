#pragma once

#include <functional>

#include "core/streams/Subscription.h"

namespace zorna {

class FleetController;
class ISendFleetViewModel;

/// What a screen asks the server about its fleet. Where a pause or a lost connection leaves it without an answer, it
/// asks again.
class TargetCheck {
public:
    /// Asks in place of what was asked before. `fleets` and `fleet` have to be there until the answer is, or until
    /// `Stop`, which spares the server what nobody else wants to know.
    void Ask(FleetController& fleets, ISendFleetViewModel& fleet, std::function<void()> answered);
    void Stop();
    bool IsUnderWay() const { return !m_asking.IsDisposed(); }

private:
    std::function<void()> m_cancel;
    Subscription m_asking;
};

}  // namespace zorna
