#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

class IEventTrackingProvider;
class IPreferences;
class ITimeProvider;

/// Reports which of the two menus the player uses: once a day, and on every change.
class UiSettingTracker {
public:
    UiSettingTracker(IEventTrackingProvider& eventProvider, IPreferences& preferences,
        const ITimeProvider& timeProvider, const ReactiveProperty<bool>& showLinearMenu);

private:
    void SendEvent(bool isLinearMenu);
    bool HasSentToday() const;

    IEventTrackingProvider& m_eventProvider;
    IPreferences& m_preferences;
    const ITimeProvider& m_timeProvider;
    Lifetime m_lifetime;
};

}  // namespace zorna
