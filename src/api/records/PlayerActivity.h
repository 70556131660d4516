#pragma once

#include "core/json/JsonForm.h"
#include "core/time/Clock.h"
#include "core/values/Color.h"

namespace zorna::General {

enum class TimeUnit { Minutes, Hours, Days, Unknown = -1 };
enum class StatusType { Online, Offline };

/// Whether a player is there, and since when not.
struct Activity {
    struct Time {
        std::int64_t Value = 0;
        TimeUnit Unit = TimeUnit::Minutes;
    };

    Time IdleTime;
    StatusType Status = StatusType::Online;

    /// The shortest time of all when the unit is not known.
    Milliseconds Duration() const;
    bool operator==(const Activity& other) const { return Status == other.Status && Duration() == other.Duration(); }
};

bool IsOnline(const std::optional<Activity>& activity);
Color GetOnlineStatusColor(StatusType status);
Color GetOnlineStatusColor(const std::optional<Activity>& activity);

}  // namespace zorna::General

namespace zorna {

template <>
const EnumTable& TableOf<General::TimeUnit>();
template <>
const EnumTable& TableOf<General::StatusType>();
template <>
const RecordTable& Wire<General::Activity::Time>();
template <>
const RecordTable& Wire<General::Activity>();

}  // namespace zorna
