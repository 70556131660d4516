#include "core/logging/CrashReport.h"

#include <algorithm>

namespace zorna {

LogType LogTypeOf(ReportLevel level) {
    switch (level) {
        case ReportLevel::Debug:
        case ReportLevel::Info:
            return LogType::Log;
        case ReportLevel::Warning:
            return LogType::Warning;
        default:
            return LogType::Error;
    }
}

void CrashReport::SetTag(std::string_view name, std::string value) {
    const auto tag = std::ranges::find(Tags, name, &ReportTags::value_type::first);
    if (tag != Tags.end()) {
        tag->second = std::move(value);
    } else {
        Tags.emplace_back(name, std::move(value));
    }
}

}  // namespace zorna
