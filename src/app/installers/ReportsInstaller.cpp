#include "api/transport/ITransport.h"
#include "app/installers/Installers.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/container/Container.h"
#include "core/logging/CrashReportRuntimeConfiguration.h"
#include "core/storage/IPreferences.h"
#include "shell/analytics/AttributionClient.h"
#include "shell/analytics/AttributionEventProvider.h"
#include "shell/analytics/CrashReportService.h"
#include "shell/platform/DataFolder.h"

namespace zorna {

void InstallReports(Container& project) {
    constexpr int kBeforeTheCrashHandler = -100;
    project
        .Bind<CrashReportService>([](ITransport& transport, const IConfigurationProvider& configuration) {
            auto service = std::make_shared<CrashReportService>(
                ReportOutlet(transport, configuration.Config()->CrashReportUrl, InDataFolder("reports/crashes")));
            CrashReportRuntimeConfiguration::Configure(*service);
            return service;
        })
        .NonLazy(kBeforeTheCrashHandler);
    project
        .Bind<AttributionClient>([](ITransport& transport, const IConfigurationProvider& configuration) {
            return std::make_shared<AttributionClient>(
                ReportOutlet(transport, configuration.Config()->AttributionUrl, InDataFolder("reports/attribution")));
        })
        .As<IAttributionClient>();
    project.Bind<AttributionEventProvider>().As<IEventTrackingProvider>();
}

}  // namespace zorna
