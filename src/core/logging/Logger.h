#pragma once

#include "core/logging/ILogger.h"

namespace zorna {

/// Writes lines to the log and reports what is worth it.
class Logger final : public ILogger {
public:
    void Exception(const std::exception_ptr& exception, const ReportExtras& extras, const ReportTags& tags) override;

protected:
    void Write(ReportLevel level, std::string_view message, const TextParameters& messageParams,
        const ReportExtras& extras, const ReportTags& tags) override;
};

}  // namespace zorna
