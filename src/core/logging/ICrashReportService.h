#pragma once

#include <functional>

#include "core/container/AppWide.h"
#include "core/logging/CrashReport.h"

namespace zorna {

/// The outside service that collects crash reports.
class ICrashReportService : public AppWide<ICrashReportService> {
public:
    using BeforeSend = std::function<void(CrashReport&)>;

    virtual ~ICrashReportService() = default;
    /// The service in place; without one, one that keeps and sends nothing.
    static ICrashReportService& Current();

    /// Adds a tag to this and all later reports.
    virtual void SetGlobalTag(std::string name, std::string value) = 0;
    virtual void Capture(CrashReport report) = 0;
    /// Sets a hook that sees every report just before it is sent.
    virtual void SetBeforeSend(BeforeSend hook) = 0;
};

}  // namespace zorna
