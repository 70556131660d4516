#include "account/lobby/VadApiServiceProvider.h"
#include "account/models/UserModel.h"
#include "account/session/DeviceIdProvider.h"
#include "account/session/LobbySessionInterceptor.h"
#include "account/session/SessionTokenProvider.h"
#include "api/interceptors/CorrectLocalTimeInterceptor.h"
#include "api/transport/Clients.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/storage/IGameInstallationProvider.h"
#include "core/storage/IPreferences.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/ServerDateTime.h"
#include "shell/platform/DataFolder.h"
#include "shell/platform/DeviceId.h"
#include "shell/secrets/SecretProtection.h"
#include "shell/secrets/SystemKeyStore.h"

namespace zorna {

void InstallAccount(Container& project) {
    project.Bind<SystemKeyStore>().As<IKeyStore>();
    project
        .Bind<SecretProtection>(
            [](IKeyStore& keyStore) { return std::make_shared<SecretProtection>(keyStore, InDataFolder("keys/key")); })
        .As<ISecretProtection>();
    project
        .Bind<DeviceIdProvider>([](IPreferences& preferences, ISecretProtection& protection) {
            return std::make_shared<DeviceIdProvider>(preferences, protection, DeviceId());
        })
        .As<IDeviceIdProvider>();
    project.Bind<SessionTokenProvider>().As<ISessionTokenProvider>();
    project.Bind<LobbyClient>(
        [](ITransport& transport, IConfigurationProvider& configuration, IGameInstallationProvider& installation,
            ISessionTokenProvider& session, ServerDateTime& serverDateTime) {
            auto client = std::make_shared<LobbyClient>(
                transport, configuration, installation, std::make_shared<LobbySessionInterceptor>(session));
            client->AddInterceptor(std::make_shared<CorrectLocalTimeInterceptor>(serverDateTime));
            return client;
        });
    project.Bind<VadApiServiceProvider>([](IConfigurationProvider& configuration, LobbyClient& client, SignalBus& bus) {
        return std::make_shared<VadApiServiceProvider>(configuration, client, bus);
    });
    project.Bind<UserModel>().As<INetworkModel, ISignedInUser>();
}

}  // namespace zorna
