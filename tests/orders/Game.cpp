#include "tests/orders/Game.h"

#include "api/staticdata/records/Item.h"
#include "core/enums/Messages.h"
#include "core/streams/Combine.h"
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
    // Of all games: a server may still hold what an earlier one has asked for.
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
        [this](const practice::World& world) { Session.SetSecurityToken(world.Session.SecurityToken()); });
}

Game::Game(Realm& realm) {
    Wire.TrustAuthority(realm.Server.Trust().Authority.string());
    Session.SetSessionToken(practice::kPracticeSession);
    RenewToken(realm);
    Wire.Follow(Connection);
    Address.Address = realm.Way ? practice::Addresses(realm.Way->Port()).Game : realm.Server.At().Game;
    Client.InvalidateOnWrites(*Requests);
    Client.Follow(Commanded);
    GameAccount account;
    account.Id = "a";
    Users.GameAccountsResponse = GameAccounts{account};
    Users.SelectedGameAccountId = "a";
    Know({1, 2, 3, 4, 14, 36, 43, 44, 124, 202, 204, 502, 503, 13207, 13208, 13209});
    auto known = Catalogue.StaticTechnologies.Value();
    known.push_back(
        std::make_shared<Static::Technology>(Static::Technology{.Id = 210, .QualifiedName = "espionageProbe"}));
    Catalogue.StaticTechnologies = known;
    for (const char* id : {"metal-10", "metal-30", "building-30", "research-30"}) {
        auto items = Catalogue.Items.Value();
        items.push_back(std::make_shared<Static::Item>(Static::Item{.Id = id}));
        Catalogue.Items = items;
    }
    View.CategoryType = MessageCategoryType::OwnExpeditionReports;
    Rules.Settings = StaticSettings{.Galaxy = {.MaxGalaxy = 5, .MaxSystem = 499, .MaxPosition = 15}};
}

void Game::Load(Realm& realm) {
    for (const auto& load : {std::function([this] { return Players.UpdatePlayer(); }),
             std::function([this] { return Planets.UpdateTechnologies(); }),
             std::function([this] { return Planets.UpdateBuildList(); }),
             std::function([this] { return Planets.UpdateFleetOperations(); })}) {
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

Game::operator Bridge() {
    return {.Alliance = Alliance,
        .Alliances = Alliances,
        .Buddies = Buddies,
        .BuddyLists = BuddyLists,
        .BuildLists = BuildLists,
        .ClassModel = ClassModel,
        .Classes = Classes,
        .Conversations = Conversations,
        .Events = Events,
        .Fleet = Fleet,
        .FleetOrders = FleetOrders,
        .Fleets = Fleets,
        .Galaxy = Galaxy,
        .Gates = Gates,
        .Guide = Guide,
        .Ignored = Ignored,
        .Items = Items,
        .Lifeforms = Lifeforms,
        .Mail = Mail,
        .Merchants = Merchants,
        .Messages = Messages,
        .Notes = Notes,
        .Offers = Offers,
        .Officers = Officers,
        .OwnProfile = OwnProfile,
        .Planet = Planet,
        .Planets = Planets,
        .Profiles = Profiles,
        .Settings = Settings,
        .SettingsOperations = SettingsOperations,
        .Shop = Shop,
        .UnionOrders = UnionOrders,
        .WorkOrders = WorkOrders,
        .Wrecks = Wrecks};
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
