#include "core/formatting/Dates.h"

#include <QDateTime>
#include <algorithm>
#include <limits>

#include "core/formatting/CultureFormats.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {
namespace {

using namespace std::chrono;

constexpr std::int64_t kLastSecond = floor<seconds>(Milliseconds::max()).count();

struct TimeUnit {
    Milliseconds length;
    std::string_view key;
    /// Stands only while the text is shorter than this.
    qsizetype room = std::numeric_limits<qsizetype>::max();
};
constexpr TimeUnit kTimeUnits[] = {
    {weeks(1), "General.Time.Abbreviation.Weeks"},
    {days(1), "General.Time.Abbreviation.Days"},
    {hours(1), "General.Time.Abbreviation.Hours"},
    {minutes(1), "General.Time.Abbreviation.Minutes", 3},
    {seconds(1), "General.Time.Abbreviation.Seconds", 3},
};

QDateTime OnDevice(TimePoint time) { return QDateTime::fromMSecsSinceEpoch(time.time_since_epoch().count()); }

std::string Write(TimePoint time, const QString& pattern) {
    return CurrentFormats().locale.toString(OnDevice(time), pattern).toStdString();
}

}  // namespace

std::string ToShortDateStringWithCulture(TimePoint time) { return Write(time, CurrentFormats().shortDate); }
std::string ToLongDateStringWithCulture(TimePoint time) { return Write(time, CurrentFormats().longDate); }
std::string ToShortTimeStringWithCulture(TimePoint time) { return Write(time, CurrentFormats().shortTime); }
std::string ToLongTimeStringWithCulture(TimePoint time) { return Write(time, CurrentFormats().longTime); }
std::string ToLongDateTimeStringWithCulture(TimePoint time) {
    return ToShortDateStringWithCulture(time) + " " + ToLongTimeStringWithCulture(time);
}
std::string ToShortMonthDayStringWithCulture(TimePoint time) { return Write(time, CurrentFormats().monthDay); }
std::string ToShortYearMonthStringWithCulture(TimePoint time) { return Write(time, CurrentFormats().yearMonth); }

std::string ToDateInText(TimePoint time) {
    return Write(time, CurrentFormats().writtenDate) + ", " + ToShortTimeStringWithCulture(time);
}

std::string ToNaturalTimeString(TimePoint time, TimePoint reference) {
    if (reference - time < days(1)) {
        return ToShortTimeStringWithCulture(time);
    }
    if (reference - time < days(2)) {
        return ILocalizationProvider::Current().LocalizeKey("General.Date.Yesterday");
    }
    const bool isSameYear = OnDevice(time).date().year() == OnDevice(reference).date().year();
    return isSameYear ? ToShortMonthDayStringWithCulture(time) : ToShortYearMonthStringWithCulture(time);
}

bool IsSameDay(TimePoint one, TimePoint other) { return OnDevice(one).date() == OnDevice(other).date(); }

std::int64_t TotalSeconds(TimePoint time) { return duration_cast<seconds>(time.time_since_epoch()).count(); }

TimePoint GetDateTime(std::int64_t totalSeconds) {
    return TimePoint(seconds(std::clamp(totalSeconds, -kLastSecond, kLastSecond)));
}

std::string FormatTimeSpan(Milliseconds span) {
    std::string text;
    for (const TimeUnit& unit : kTimeUnits) {
        const std::int64_t count = span / unit.length;
        span %= unit.length;
        if (count > 0 && QString::fromStdString(text).size() < unit.room) {
            text += (text.empty() ? "" : " ") + std::to_string(count);
            text += ILocalizationProvider::Current().LocalizeKey(unit.key);
        }
    }
    return text;
}

}  // namespace zorna
