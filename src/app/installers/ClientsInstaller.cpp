#include "api/interceptors/GameSession.h"
#include "api/transport/Clients.h"
#include "api/transport/PatientTransport.h"
#include "api/transport/QtTransport.h"
#include "api/transport/ServerContact.h"
#include "app/installers/Installers.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/container/Container.h"
#include "core/platform/INetworkReachability.h"

namespace zorna {

void InstallClients(Container& project) {
    project.Bind<QtTransport>([](const IConfigurationProvider& configuration) {
        auto transport = std::make_shared<QtTransport>("ZRK_" + configuration.Config()->AppVersion);
        if (const QString authority = qEnvironmentVariable("ZORNA_AUTHORITY"); !authority.isEmpty()) {
            transport->TrustAuthority(authority.toStdString());
        }
        return transport;
    });
    project.Bind<ServerContact>().NonLazy();
    project
        .Bind<PatientTransport>(
            [](QtTransport& network, const INetworkReachability& reachability, ServerContact& contact) {
                network.Follow(reachability);
                return std::make_shared<PatientTransport>(network, reachability, contact);
            })
        .As<ITransport>();
    project.Bind<DownloadClient>();
    project.Bind<GameSession>();
}

}  // namespace zorna
