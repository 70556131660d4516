#pragma once

#include <unordered_set>

#include "core/logging/ICrashReportService.h"
#include "shell/analytics/ReportOutlet.h"

namespace zorna {

/// Writes crash reports down with the tags that all of them carry, each once in a run.
class CrashReportService final : public ICrashReportService {
public:
    explicit CrashReportService(ReportOutlet outlet)
        : m_outlet(std::move(outlet)) {}

    void SetGlobalTag(std::string name, std::string value) override { m_globalTags.SetTag(name, std::move(value)); }
    void Capture(CrashReport report) override;
    void SetBeforeSend(BeforeSend hook) override { m_beforeSend = std::move(hook); }

private:
    ReportOutlet m_outlet;
    CrashReport m_globalTags;
    BeforeSend m_beforeSend;
    /// Hashes of the reports that were sent in this run, without their times.
    std::unordered_set<std::size_t> m_sent;
};

}  // namespace zorna
