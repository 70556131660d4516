#pragma once

#include <map>

#include "core/logging/ICrashReportService.h"

namespace zorna {

/// Keeps every crash report for the test to see.
struct RecordingReports final : ICrashReportService {
    void SetGlobalTag(std::string name, std::string value) override { tags[name] = value; }
    void Capture(CrashReport report) override {
        beforeSend(report);
        reports.push_back(std::move(report));
    }
    void SetBeforeSend(BeforeSend hook) override { beforeSend = std::move(hook); }

    std::map<std::string, std::string> tags;
    std::vector<CrashReport> reports;
    BeforeSend beforeSend = [](CrashReport&) {};
};

}  // namespace zorna
