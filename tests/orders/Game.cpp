#include "tests/orders/Game.h"

#include "account/models/UserModel.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Item.h"
#include "app/background/Witness.h"
#include "app/features/Features.h"
#include "app/installers/Installers.h"
#include "core/enums/Messages.h"
#include "core/streams/Combine.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/controllers/UnionController.h"
#include "messages/models/MessageViewArguments.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/CatchUp.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/CheckpointController.h"
#include "player/controllers/PlayerController.h"
#include "shop/models/OfficersModel.h"
#include "tests/orders/Orders.h"
#include "tests/orders/Realm.h"

namespace zorna {
namespace {

using Numbers = std::set<std::string>;

Task<std::shared_ptr<TransportAnswer>> Follow(
    std::shared_ptr<Numbers> running, std::string number, Task<std::shared_ptr<TransportAnswer>> send) {
    struct Running {
        Running(std::shared_ptr<Numbers> all, std::string number)
            : All(std::move(all))
            , Number(All->insert(std::move(number)).first) {}
        Running(const Running&) = delete;
        Running& operator=(const Running&) = delete;
        ~Running() { All->erase(Number); }
        std::shared_ptr<Numbers> All;
        Numbers::iterator Number;
    } const following(std::move(running), std::move(number));
    co_return co_await send;
}

}  // namespace

Task<std::shared_ptr<TransportAnswer>> CountingTransport::Send(
    std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) {
    // The number is counted over all games, as a server may still hold what an earlier one has asked for.
    static int last = 0;
    const std::string number = std::to_string(++last);
    m_ordered = request->IsOrder() ? request->Purpose : m_ordered;
    RequestMessage numbered = *request;
    numbered.Headers.Add(kNumber, number);
    return Follow(m_running, number,
        m_network.Send(
            std::make_shared<const RequestMessage>(std::move(numbered)), std::move(address), std::move(token)));
}

void Game::RenewToken(Realm& realm) {
    realm.Server.Visit(
        [this](const practice::World& world) { Get<GameSession>().SetSecurityToken(world.Session.SecurityToken()); });
}

Game::Game(Realm& realm) {
    BindInstance(Signals);
    BindInstance(Device);
    BindInstance(Tokens).As<ICancellationTokenFactory>();
    BindInstance(Connection).As<INetworkReachability, INetworkProvider>();
    BindInstance(Patient).As<ITransport>();
    BindInstance(Address).As<INetworkModel>();
    BindInstance(Configuration).As<IConfigurationProvider>();
    BindInstance(Preferences).As<IPreferences>();
    BindInstance(Files);
    BindInstance(Texts).As<ILocalizationProvider>();
    BindInstance(Questions).As<IQuestions>();
    BindInstance(Navigation).As<INavigation>();
    BindInstance(Attribution).As<IEventTrackingProvider>();
    Bind<Logger>().As<ILogger>();
    Bind<GameInstallationProvider>().As<IGameInstallationProvider>();
    Bind<GameSession>();
    Bind<ServerDateTime>();
    Bind<UserModel>();
    Bind<Witness>();
    InstallGameServer(*this);
    InstallFeatures(*this);

    Wire.TrustAuthority(realm.Server.Trust().Authority.string());
    Wire.Follow(Connection);
    Address.Address = realm.Way ? practice::Addresses(realm.Way->Port()).Game : realm.Server.At().Game;
    Get<GameSession>().SetSessionToken(practice::kPracticeSession);
    RenewToken(realm);
    GameAccount account;
    account.Id = "a";
    auto& users = Get<UserModel>();
    users.GameAccountsResponse = GameAccounts{account};
    users.SelectedGameAccountId = "a";
    auto& catalogue = Get<StaticData>();
    SharedRecords<Static::Technology> technologies;
    for (const int id : {1, 2, 3, 4, 14, 36, 43, 44, 124, 202, 204, 502, 503, 13207, 13208, 13209}) {
        technologies.push_back(std::make_shared<Static::Technology>(Static::Technology{.Id = id}));
    }
    technologies.push_back(
        std::make_shared<Static::Technology>(Static::Technology{.Id = 210, .QualifiedName = "espionageProbe"}));
    catalogue.StaticTechnologies = technologies;
    SharedRecords<Static::Item> items;
    for (const char* id : {"metal-10", "metal-30", "building-30", "research-30"}) {
        items.push_back(std::make_shared<Static::Item>(Static::Item{.Id = id}));
    }
    catalogue.Items = items;
    Get<MessageViewArguments>().CategoryType = MessageCategoryType::OwnExpeditionReports;
    Get<StaticSettingsModel>().Settings =
        StaticSettings{.Galaxy = {.MaxGalaxy = 5, .MaxSystem = 499, .MaxPosition = 15}};

    // These services act by themselves, which is why their features bind them `NonLazy`.
    Get<BuildListController>();
    Get<CatchUp>();
    Get<CheckpointController>();
    Get<JumpGateController>();
    Get<OfficersModel>();
    Get<UnionController>();
    Get<Witness>();
}

void Game::Load(Realm& realm) {
    for (const auto& load : {std::function([this] { return Get<PlayerController>().UpdatePlayer(); }),
             std::function([this] { return Get<PlanetController>().UpdateTechnologies(); }),
             std::function([this] { return Get<PlanetController>().UpdateBuildList(); }),
             std::function([this] { return Get<PlanetController>().UpdateFleetOperations(); })}) {
        bool hasEnded = false;
        const auto loading = load().OnEnd([&] { hasEnded = true; });
        realm.Run(*this, [&] { return hasEnded; });
    }
    Signals.Fire(StaticDataLoaded());
}

void Game::LookAt(Realm& realm, const Order& order) {
    Load(realm);
    if (order.Look) {
        bool hasSeen = false;
        const auto looking = order.Look(*this).OnEnd([&] { hasSeen = true; });
        realm.Run(*this, [&] { return hasSeen; });
    }
    realm.TakeDeeds();
}

void Game::SetFocus(bool hasFocus) {
    if (!hasFocus) {
        Signals.Fire(StaticDataDiscarded());
    }
    Device.SetFocus(hasFocus);
    if (hasFocus) {
        Signals.Fire(StaticDataLoaded());
    }
}

}  // namespace zorna
