#pragma once

#include <string_view>

#include "core/logging/CrashReport.h"

namespace zorna {

/// The log as services receive it. Texts have placeholders "{0}". All but `Debug` also reach the crash reports.
class ILogger {
public:
    virtual ~ILogger() = default;

    void Debug(std::string_view message, const TextParameters& messageParams = {}) {
        Write(ReportLevel::Debug, message, messageParams, {}, {});
    }
    void Information(std::string_view message, const TextParameters& messageParams = {},
        const ReportExtras& extras = {}, const ReportTags& tags = {}) {
        Write(ReportLevel::Info, message, messageParams, extras, tags);
    }
    void Warning(std::string_view message, const TextParameters& messageParams = {}, const ReportExtras& extras = {},
        const ReportTags& tags = {}) {
        Write(ReportLevel::Warning, message, messageParams, extras, tags);
    }
    void Error(std::string_view message, const TextParameters& messageParams = {}, const ReportExtras& extras = {},
        const ReportTags& tags = {}) {
        Write(ReportLevel::Error, message, messageParams, extras, tags);
    }
    virtual void Exception(
        const std::exception_ptr& exception, const ReportExtras& extras = {}, const ReportTags& tags = {}) = 0;

protected:
    virtual void Write(ReportLevel level, std::string_view message, const TextParameters& messageParams,
        const ReportExtras& extras, const ReportTags& tags) = 0;
};

}  // namespace zorna
