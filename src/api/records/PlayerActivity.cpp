#include "api/records/PlayerActivity.h"

#include <algorithm>

#include "core/enums/EnumTable.h"
#include "core/json/Record.h"
#include "core/values/GameColor.h"

namespace zorna {

namespace General {

Milliseconds Activity::Duration() const {
    constexpr std::int64_t kLongest = 1'000'000'000;
    const std::int64_t value = std::clamp(IdleTime.Value, -kLongest, kLongest);
    switch (IdleTime.Unit) {
        case TimeUnit::Minutes:
            return std::chrono::minutes(value);
        case TimeUnit::Hours:
            return std::chrono::hours(value);
        case TimeUnit::Days:
            return std::chrono::days(value);
        default:
            return Milliseconds::min();
    }
}

bool IsOnline(const std::optional<Activity>& activity) { return activity && activity->Status == StatusType::Online; }

Color GetOnlineStatusColor(StatusType status) {
    return status == StatusType::Online ? GameColor::GREEN_VIRIC : GameColor::BLACK;
}
Color GetOnlineStatusColor(const std::optional<Activity>& activity) {
    return GetOnlineStatusColor(activity ? activity->Status : StatusType::Offline);
}

}  // namespace General

template <>
const EnumTable& TableOf<General::TimeUnit>() {
    using enum General::TimeUnit;
    static const EnumTable table(
        Unknown, {{Minutes, "Minutes"}, {Hours, "Hours"}, {Days, "Days"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<General::StatusType>() {
    using enum General::StatusType;
    static const EnumTable table(Offline, {{Online, "Online"}, {Offline, "Offline"}});
    return table;
}

template <>
const RecordTable& Wire<General::Activity::Time>() {
    static const RecordTable table = TableFor<General::Activity::Time>({
        {"value", &General::Activity::Time::Value},
        {"unit", &General::Activity::Time::Unit},
    });
    return table;
}

template <>
const RecordTable& Wire<General::Activity>() {
    static const RecordTable table = TableFor<General::Activity>({
        {"duration", &General::Activity::IdleTime},
        {"Status", &General::Activity::Status},
    });
    return table;
}

}  // namespace zorna
