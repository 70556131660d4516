#include <fmt/format.h>

#include <QCoreApplication>
#include <QTimer>
#include <cstdlib>

#include "api/endpoints/ZornaApiService.h"
#include "api/interceptors/GameSession.h"
#include "api/records/GameVersion.h"
#include "api/transport/Clients.h"
#include "api/transport/QtTransport.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/GameInstallationProvider.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/ServerDateTime.h"
#include "shell/platform/QtClock.h"

namespace zorna {
namespace {

std::string Setting(const char* name) {
    const char* value = std::getenv(name);
    return value != nullptr ? value : "";
}

struct PracticeConfiguration final : IConfiguration, IConfigurationProvider {
    ConfigurationType Type() const override { return ConfigurationType::Dev; }
    std::string AppVersion() const override { return "1.0.0"; }
    std::string AppIdentifier() const override { return "zorna"; }
    const IConfiguration* Config() const override { return this; }
};

struct PracticeNetwork final : INetworkModel {
    const ReactiveProperty<std::string>& BaseUrl() const override { return Address; }
    ReactiveProperty<std::string> Address{Setting("ZORNA_GAME") + "server/practice/"};
};

/// Asks the game server for its version and prints what it says.
int PrintServerVersion() {
    PracticeConfiguration configuration;
    PracticeNetwork network;
    MemoryPreferences preferences;
    GameInstallationProvider installation(preferences);
    GameSession session;
    session.SetSessionToken(Setting("ZORNA_SESSION"));
    ServerDateTime serverTime;
    QtTransport transport("ZRK_" + configuration.AppVersion());
    transport.TrustAuthority(Setting("ZORNA_AUTHORITY"));
    GameClient client(transport, configuration, installation, session, serverTime);
    ZornaApiService api(network, configuration, client);

    const ApiTask asking = api.GetVersionAsync("en-GB", {});
    asking.WhenFinished([] { QTimer::singleShot(0, QCoreApplication::instance(), &QCoreApplication::quit); });
    QCoreApplication::exec();
    const auto version = asking.Result()->Get<GameVersion>();
    if (!version) {
        fmt::print("no version: {}\n", asking.Result()->ResolveError());
        return 1;
    }
    fmt::print("version {}, static data {}, attacks {}\n", version->Version.ToString(), version->StaticDataHash,
        version->AttackBlock ? "blocked" : "allowed");
    return 0;
}

}  // namespace
}  // namespace zorna

int main(int argc, char** argv) {
    const QCoreApplication app(argc, argv);
    const zorna::QtClock clock;
    return zorna::PrintServerVersion();
}
