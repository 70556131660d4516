#pragma once

#include "core/json/JsonForm.h"
#include "core/time/Clock.h"

namespace zorna {

/// Dates travel as ISO 8601 texts; those without a zone are UTC.
template <>
struct JsonForm<TimePoint> {
    static bool Read(JsonNode node, TimePoint& value);
    static void Write(JsonWriter& writer, TimePoint value);
};

/// The form of the dates that travel as whole seconds since 1970: `{"endTime", &Fleet::EndTime, UnixTime()}`.
struct UnixTime {
    static bool Read(JsonNode node, TimePoint& value);
    static bool Read(JsonNode node, std::optional<TimePoint>& value);
    static void Write(JsonWriter& writer, TimePoint value);
    static void Write(JsonWriter& writer, const std::optional<TimePoint>& value);
};

}  // namespace zorna
