#pragma once

#include "core/streams/Observable.h"
#include "core/values/Coordinate.h"
#include "fleet/records/FleetTemplate.h"

namespace zorna {

/// Sends a preset into deep space with one tap, and says how it went.
class IExpeditions {
public:
    virtual ~IExpeditions() = default;
    /// Ends when there is nothing more to do.
    virtual Observable<Unit> Send(const FleetTemplate& preset, const Coordinate& target) = 0;
};

}  // namespace zorna
