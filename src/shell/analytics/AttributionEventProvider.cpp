#include "shell/analytics/AttributionEventProvider.h"

#include <map>

#include "core/configuration/IConfigurationProvider.h"
#include "core/logging/CrashHandler.h"
#include "core/storage/IPreferences.h"
#include "core/time/ServerDateTime.h"
#include "core/values/ParseNumber.h"
#include "shell/analytics/TrackableEventType.h"

namespace zorna {
namespace {

using enum TrackableEventType;

const std::map<std::int64_t, TrackableEventType> kRetentionEvents{
    {1, Day1}, {3, Day3}, {7, Day7}, {14, Day14}, {30, Day30}};

/// Dates are stored in a binary form: 100-nanosecond ticks since the year 1 in the low 62 bits, and a bit for UTC.
using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;
constexpr std::int64_t kUtc = std::int64_t(1) << 62;
constexpr std::chrono::sys_days kFirstDay = std::chrono::year(1) / 1 / 1;

std::string ToBinaryText(TimePoint time) {
    return std::to_string(std::chrono::duration_cast<Ticks>(time - kFirstDay).count() | kUtc);
}

TimePoint FromBinaryText(const std::string& text) {
    const auto binary = ParseNumber<std::int64_t>(text);
    if (!binary) {
        throw std::runtime_error("no date: " + text);
    }
    return std::chrono::floor<Milliseconds>(kFirstDay + Ticks(*binary & (kUtc - 1)));
}

}  // namespace

Task<> AttributionEventProvider::Initialize() {
    try {
        const Configuration& configuration = *m_configurationProvider.Config();
        m_client.Launch(configuration.AttributionAppToken, configuration.Type == ConfigurationType::Production);
        const auto event = kRetentionEvents.find(DaysSinceFirstStart());
        if (event != kRetentionEvents.end()) {
            TrackRetentionEvent(event->second);
        }
    } catch (const std::exception&) {
        constexpr std::string_view kProblem = "Something went wrong when initializing the EventTrackingProvider!";
        LogWarning(kProblem);
        CrashHandler::CaptureEvent(kProblem);
    }
    co_return;
}

std::int64_t AttributionEventProvider::DaysSinceFirstStart() {
    const std::string& key = m_configurationProvider.Config()->InitialStartKey;
    const TimePoint now = ServerDateTime::UtcNow();
    const auto firstStart = m_preferences.Get<std::string>(key);
    if (firstStart.empty()) {
        m_preferences.Set(key, ToBinaryText(now));
        return 0;
    }
    return std::chrono::duration_cast<std::chrono::days>(now - FromBinaryText(firstStart)).count();
}

void AttributionEventProvider::TrackRetentionEvent(TrackableEventType type) {
    const std::string marker = ToEnumMemberString(type);
    if (m_preferences.Get<std::int64_t>(marker) > 0) {
        return;
    }
    Log("Firing " + marker + " event");
    FireEvent(type);
    m_preferences.Set(marker, 1);
}

void AttributionEventProvider::FireEvent(TrackableEventType event, const std::optional<PaymentEvent>& payment) {
    if (event != Unknown) {
        m_client.Track(ToEnumMemberString(event), payment);
    }
}

}  // namespace zorna
