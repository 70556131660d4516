#include "api/transport/ITransport.h"
#include "app/installers/Installers.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/container/Container.h"
#include "core/logging/CrashReportRuntimeConfiguration.h"
#include "shell/analytics/AttributionClient.h"
#include "shell/analytics/AttributionEventProvider.h"
#include "shell/analytics/CrashReportService.h"
#include "shell/analytics/GamingServices.h"
#include "shell/platform/DataFolder.h"

namespace zorna {

namespace {

ReportOutlet Outlet(ITransport& transport, const IConfigurationProvider& configuration,
    std::string Configuration::* address, std::string_view file) {
    return {transport, configuration.Config()->*address, InDataFolder(file)};
}

}  // namespace

void InstallReports(Container& project) {
    constexpr int kBeforeTheCrashHandler = -100;
    project
        .Bind<CrashReportService>([](ITransport& transport, const IConfigurationProvider& configuration) {
            auto service = std::make_shared<CrashReportService>(
                Outlet(transport, configuration, &Configuration::CrashReportUrl, "reports/crashes"));
            CrashReportRuntimeConfiguration::Configure(*service);
            return service;
        })
        .NonLazy(kBeforeTheCrashHandler);
    project
        .Bind<AttributionClient>([](ITransport& transport, const IConfigurationProvider& configuration) {
            return std::make_shared<AttributionClient>(
                Outlet(transport, configuration, &Configuration::AttributionUrl, "reports/attribution"));
        })
        .As<IAttributionClient>();
    project.Bind<AttributionEventProvider>().As<IEventTrackingProvider>();
    project
        .Bind<GamingServices>([](ITransport& transport, const IConfigurationProvider& configuration) {
            return std::make_shared<GamingServices>(
                Outlet(transport, configuration, &Configuration::GamingServicesUrl, "reports/gaming-services"));
        })
        .As<IGamingServices>();
    project.Bind<GamingServicesStarter>();
}

}  // namespace zorna
