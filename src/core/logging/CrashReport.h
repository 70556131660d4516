#pragma once

#include <utility>
#include <vector>

#include "core/logging/Log.h"
#include "core/results/Localizable.h"

namespace zorna {

/// Short texts by which reports are sorted and found.
using ReportTags = std::vector<std::pair<std::string, std::string>>;
/// Whatever else helps to understand one report.
using ReportExtras = std::vector<std::pair<std::string, TextParameter>>;

enum class ReportLevel : std::int16_t { Debug, Info, Warning, Error, Fatal };
/// The kind of log line that goes with a report; what is no level counts as an error.
LogType LogTypeOf(ReportLevel level);

struct CrashReport {
    ReportLevel Level = ReportLevel::Info;
    /// A text with placeholders, so that the service can gather equal reports with different parameters.
    std::string Message = {};
    TextParameters Parameters = {};
    /// Reported in place of a message.
    std::exception_ptr Exception = {};
    ReportExtras Extras = {};
    ReportTags Tags = {};

    void SetTag(std::string_view name, std::string value);
};

}  // namespace zorna
