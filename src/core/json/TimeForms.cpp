#include "core/json/TimeForms.h"

#include <fmt/format.h>

#include "core/values/ParseNumber.h"

namespace zorna {
namespace {

using namespace std::chrono;

/// Takes numbers and marks off the front of a date's text.
class DateText {
public:
    explicit DateText(std::string_view text)
        : m_left(text) {}

    bool IsAtEnd() const { return m_left.empty(); }
    bool Take(char mark) {
        if (m_left.empty() || m_left.front() != mark) {
            return false;
        }
        m_left.remove_prefix(1);
        return true;
    }
    std::optional<int> TakeNumber(std::size_t digits) {
        const std::string_view text = m_left.substr(0, digits);
        const auto number = ParseNumber<int>(text);
        if (!number || text.size() != digits || text.front() == '-') {
            return {};
        }
        m_left.remove_prefix(digits);
        return number;
    }
    /// Reads a fraction of a second up to milliseconds; what is finer is passed over.
    milliseconds TakeFraction() {
        int number = 0;
        int scale = 1000;
        while (!m_left.empty() && m_left.front() >= '0' && m_left.front() <= '9') {
            if (scale > 1) {
                number = number * 10 + (m_left.front() - '0');
                scale /= 10;
            }
            m_left.remove_prefix(1);
        }
        return milliseconds(number * scale);
    }

private:
    std::string_view m_left;
};

/// Reads the zone: "Z", nothing, or a distance such as "+01:00".
std::optional<minutes> TakeZone(DateText& text) {
    if (text.IsAtEnd() || text.Take('Z')) {
        return minutes(0);
    }
    const bool isEast = text.Take('+');
    if (!isEast && !text.Take('-')) {
        return {};
    }
    const auto zoneHours = text.TakeNumber(2);
    text.Take(':');
    const auto zoneMinutes = text.IsAtEnd() ? std::optional(0) : text.TakeNumber(2);
    if (!zoneHours || !zoneMinutes) {
        return {};
    }
    const minutes distance = hours(*zoneHours) + minutes(*zoneMinutes);
    return isEast ? distance : -distance;
}

std::optional<TimePoint> ParseDate(std::string_view value) {
    DateText text(value);
    const auto yearNumber = text.TakeNumber(4);
    text.Take('-');
    const auto monthNumber = text.TakeNumber(2);
    text.Take('-');
    const auto dayNumber = text.TakeNumber(2);
    if (!yearNumber || !monthNumber || !dayNumber) {
        return {};
    }
    const year_month_day date(
        year(*yearNumber), month(static_cast<unsigned>(*monthNumber)), day(static_cast<unsigned>(*dayNumber)));
    if (!date.ok()) {
        return {};
    }
    TimePoint point = sys_days(date);
    if (text.IsAtEnd()) {
        return point;
    }
    if (!text.Take('T') && !text.Take(' ')) {
        return {};
    }
    const auto hourNumber = text.TakeNumber(2);
    text.Take(':');
    const auto minuteNumber = text.TakeNumber(2);
    const auto secondNumber = text.Take(':') ? text.TakeNumber(2) : std::optional(0);
    if (!hourNumber || !minuteNumber || !secondNumber || *hourNumber > 24 || *minuteNumber > 59 || *secondNumber > 60) {
        return {};
    }
    point += hours(*hourNumber) + minutes(*minuteNumber) + seconds(*secondNumber);
    if (text.Take('.') || text.Take(',')) {
        point += text.TakeFraction();
    }
    const auto zone = TakeZone(text);
    return zone && text.IsAtEnd() ? std::optional(point - *zone) : std::nullopt;
}

/// The last second of which a calendar date can be made.
constexpr std::int64_t kLastSecond = 253'402'300'799;

}  // namespace

bool JsonForm<TimePoint>::Read(JsonNode node, TimePoint& value) {
    const auto date = ParseDate(TextOf(node));
    value = date.value_or(TimePoint());
    return date.has_value() || JsonMismatch("a date");
}

void JsonForm<TimePoint>::Write(JsonWriter& writer, TimePoint value) {
    const auto date = floor<days>(value);
    const year_month_day day(date);
    const hh_mm_ss time(value - date);
    std::string text = fmt::format("{:04}-{:02}-{:02}T{:02}:{:02}:{:02}", static_cast<int>(day.year()),
        static_cast<unsigned>(day.month()), static_cast<unsigned>(day.day()), time.hours().count(),
        time.minutes().count(), time.seconds().count());
    if (time.subseconds().count() != 0) {
        text += fmt::format(".{:03}", time.subseconds().count());
    }
    writer.Text(text + "Z");
}

bool UnixTime::Read(JsonNode node, TimePoint& value) {
    std::int64_t number = 0;
    if (!ReadJson(node, number)) {
        return false;
    }
    value = TimePoint(seconds(std::clamp(number, -kLastSecond, kLastSecond)));
    return true;
}

bool UnixTime::Read(JsonNode node, std::optional<TimePoint>& value) {
    value.reset();
    return node.IsNull() || Read(node, value.emplace());
}

void UnixTime::Write(JsonWriter& writer, TimePoint value) {
    writer.Number(floor<seconds>(value).time_since_epoch().count());
}

void UnixTime::Write(JsonWriter& writer, const std::optional<TimePoint>& value) {
    if (value) {
        Write(writer, *value);
    } else {
        writer.Null();
    }
}

}  // namespace zorna
