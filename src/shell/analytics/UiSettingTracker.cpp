#include "shell/analytics/UiSettingTracker.h"

#include <fmt/chrono.h>

#include "core/storage/IPreferences.h"
#include "core/time/ITimeProvider.h"
#include "shell/analytics/IEventTrackingProvider.h"
#include "shell/analytics/TrackableEventType.h"

namespace zorna {
namespace {

constexpr std::string_view kKey = "UiMenuTracker";

std::string DateOf(TimePoint time) {
    return fmt::format("{:%Y-%m-%d}", std::chrono::floor<std::chrono::seconds>(time));
}

}  // namespace

UiSettingTracker::UiSettingTracker(IEventTrackingProvider& eventProvider, IPreferences& preferences,
    const ITimeProvider& timeProvider, const ReactiveProperty<bool>& showLinearMenu)
    : m_eventProvider(eventProvider)
    , m_preferences(preferences)
    , m_timeProvider(timeProvider) {
    // The first value is no change: that menu is in use already.
    showLinearMenu
        .Subscribe([this, isFirst = true](bool isLinearMenu) mutable {
            if (!std::exchange(isFirst, false) || !HasSentToday()) {
                SendEvent(isLinearMenu);
            }
        })
        .AddTo(m_lifetime);
}

void UiSettingTracker::SendEvent(bool isLinearMenu) {
    using enum TrackableEventType;
    m_eventProvider.FireEvent(isLinearMenu ? UiSettingLinearMenu : UiSettingRadialMenu);
    m_preferences.Set(kKey, DateOf(m_timeProvider.UtcNow()));
}

bool UiSettingTracker::HasSentToday() const {
    return m_preferences.Get<std::string>(kKey) == DateOf(m_timeProvider.UtcNow());
}

}  // namespace zorna
