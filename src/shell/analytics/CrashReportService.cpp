#include "shell/analytics/CrashReportService.h"

#include "core/json/JsonWriter.h"
#include "core/json/TimeForms.h"

namespace zorna {
namespace {

void WriteValue(JsonWriter& writer, const TextParameter& value) {
    std::visit([&](const auto& typed) { JsonForm<std::decay_t<decltype(typed)>>::Write(writer, typed); }, value);
}

template <class Pairs>
void WritePairs(JsonWriter& writer, std::string_view key, const Pairs& pairs) {
    writer.Key(key);
    writer.BeginObject();
    for (const auto& [name, value] : pairs) {
        writer.Key(name);
        WriteValue(writer, value);
    }
    writer.EndObject();
}

std::string ToText(const CrashReport& report, TimePoint time) {
    constexpr std::array kLevels{"debug", "info", "warning", "error", "fatal"};
    JsonWriter writer;
    writer.BeginObject();
    writer.Key("time");
    JsonForm<TimePoint>::Write(writer, time);
    writer.Key("level");
    writer.Text(kLevels.at(static_cast<std::size_t>(report.Level)));
    writer.Key("message");
    writer.Text(report.Exception ? MessageOf(report.Exception) : report.Message);
    writer.Key("parameters");
    writer.BeginArray();
    for (const TextParameter& parameter : report.Parameters) {
        WriteValue(writer, parameter);
    }
    writer.EndArray();
    WritePairs(writer, "extras", report.Extras);
    WritePairs(writer, "tags", report.Tags);
    writer.EndObject();
    return writer.TakeText();
}

}  // namespace

void CrashReportService::Capture(CrashReport report) {
    for (const auto& [name, value] : m_globalTags.Tags) {
        report.SetTag(name, value);
    }
    if (m_beforeSend) {
        m_beforeSend(report);
    }
    // The same report is sent once: what is wrong with an answer is wrong in each of its rows, and in the next answer,
    // too.
    if (m_sent.insert(std::hash<std::string>()(ToText(report, {}))).second) {
        m_outlet.Send(ToText(report, Clock::Current().UtcNow()));
    }
}

}  // namespace zorna
