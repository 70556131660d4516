#include "core/logging/ICrashReportService.h"

namespace zorna {
namespace {

class NoReports final : public ICrashReportService {
public:
    void SetGlobalTag(std::string, std::string) override {}
    void Capture(CrashReport) override {}
    void SetBeforeSend(BeforeSend) override {}
};

}  // namespace

ICrashReportService& ICrashReportService::Current() {
    if (auto* service = FindCurrent()) {
        return *service;
    }
    static NoReports none;
    return none;
}

}  // namespace zorna
