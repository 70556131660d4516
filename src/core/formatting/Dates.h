#pragma once

#include <string>

#include "core/time/Clock.h"

namespace zorna {

/// Dates and times as the player's culture writes them and as the device's clock shows them.

/// "03/02/2025"
std::string ToShortDateStringWithCulture(TimePoint time);
/// "Monday, 3 February 2025"
std::string ToLongDateStringWithCulture(TimePoint time);
/// "14:05"
std::string ToShortTimeStringWithCulture(TimePoint time);
/// "14:05:09"
std::string ToLongTimeStringWithCulture(TimePoint time);
/// "03/02/2025 14:05:09"
std::string ToLongDateTimeStringWithCulture(TimePoint time);
/// "3 Feb"
std::string ToShortMonthDayStringWithCulture(TimePoint time);
/// "Feb 2025"
std::string ToShortYearMonthStringWithCulture(TimePoint time);

/// For a running text: "3 February 2025, 14:05"
std::string ToDateInText(TimePoint time);
/// How long ago in the way one says it: the time within a day, then "yesterday", then the date.
std::string ToNaturalTimeString(TimePoint time, TimePoint reference);

/// Whether two times are on the same day of the device's calendar.
bool IsSameDay(TimePoint one, TimePoint other);

/// A time as whole seconds since 1970.
std::int64_t TotalSeconds(TimePoint time);
TimePoint GetDateTime(std::int64_t totalSeconds);

/// A duration in the player's language: "2w 3d 4h". Minutes and seconds stand only while the text is very short: "5h
/// 30m", "10h". Empty below a second.
std::string FormatTimeSpan(Milliseconds span);

}  // namespace zorna
