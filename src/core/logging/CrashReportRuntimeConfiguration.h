#pragma once

namespace zorna {

struct CrashReport;
class ICrashReportService;

/// What the service is given when it starts: every report tells how the device reaches the internet.
struct CrashReportRuntimeConfiguration {
    static void Configure(ICrashReportService& service);
    static void AddDefaultTags(CrashReport& report);
};

}  // namespace zorna
