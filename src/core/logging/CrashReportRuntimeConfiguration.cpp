#include "core/logging/CrashReportRuntimeConfiguration.h"

#include <array>

#include "core/logging/ICrashReportService.h"
#include "core/platform/INetworkReachability.h"

namespace zorna {
namespace {

constexpr std::array kReachabilityNames{
    "NotReachable", "ReachableThroughCarrierDataNetwork", "ReachableThroughLocalAreaNetwork"};

}  // namespace

void CrashReportRuntimeConfiguration::Configure(ICrashReportService& service) { service.SetBeforeSend(AddDefaultTags); }

void CrashReportRuntimeConfiguration::AddDefaultTags(CrashReport& report) {
    if (const auto* network = INetworkReachability::FindCurrent()) {
        report.SetTag("NetworkReachability", kReachabilityNames.at(static_cast<std::size_t>(network->State())));
    }
}

}  // namespace zorna
