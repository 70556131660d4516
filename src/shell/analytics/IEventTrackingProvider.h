#pragma once

#include "core/tasks/Task.h"
#include "shell/analytics/IAttributionClient.h"

namespace zorna {

enum class TrackableEventType : std::int16_t;

/// Tells the attribution service what the player has reached.
class IEventTrackingProvider {
public:
    virtual ~IEventTrackingProvider() = default;
    /// Called each time that the lobby starts. It never fails.
    virtual Task<> Initialize() = 0;
    /// Reports an event. Only the event `Payment` comes with a payment.
    virtual void FireEvent(TrackableEventType event, const std::optional<PaymentEvent>& payment = {}) = 0;
};

}  // namespace zorna
