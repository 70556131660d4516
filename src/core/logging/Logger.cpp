#include "core/logging/Logger.h"

#include "core/logging/CrashHandler.h"
#include "core/logging/FormatLine.h"

namespace zorna {

void Logger::Exception(const std::exception_ptr& exception, const ReportExtras& extras, const ReportTags& tags) {
    LogException(exception);
    CrashHandler::CaptureException(exception, extras, tags);
}

void Logger::Write(ReportLevel level, std::string_view message, const TextParameters& messageParams,
    const ReportExtras& extras, const ReportTags& tags) {
    CurrentLogHandler()->Write(LogTypeOf(level), FormatLine(message, messageParams));
    if (level != ReportLevel::Debug) {
        CrashHandler::CaptureEvent(message, messageParams, extras, tags, level);
    }
}

}  // namespace zorna
