#pragma once

#include "shell/analytics/IEventTrackingProvider.h"

namespace zorna {

class IConfigurationProvider;
class IPreferences;

/// Tells the attribution service of first steps and purchases, and of players who are still there after some days.
class AttributionEventProvider final : public IEventTrackingProvider {
public:
    AttributionEventProvider(
        const IConfigurationProvider& configurationProvider, IPreferences& preferences, IAttributionClient& client)
        : m_configurationProvider(configurationProvider)
        , m_preferences(preferences)
        , m_client(client) {}

    Task<> Initialize() override;
    void FireEvent(TrackableEventType event, const std::optional<PaymentEvent>& payment = {}) override;

private:
    std::int64_t DaysSinceFirstStart();
    void TrackRetentionEvent(TrackableEventType type);

    const IConfigurationProvider& m_configurationProvider;
    IPreferences& m_preferences;
    IAttributionClient& m_client;
};

}  // namespace zorna
