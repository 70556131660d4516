#include <algorithm>

#include "practice/World.h"
#include "practice/game/Newcomers.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/lobby/Endpoints.h"

namespace zorna::practice {
namespace {

constexpr const char* kGameId = "5f0c6c7e-95a1-4c13-a9a5-0c2b1ad6a001";
constexpr const char* kLongAgo = "0001-01-01T00:00:00Z";

/// The account's player. One who has not played there yet begins now, under the name that he has in his first universe.
std::int64_t PlayerOf(LobbyAccount& account, const LobbyUser& user, World& world) {
    if (!account.PlayerId) {
        const LobbyAccount& first = user.Accounts.front();
        account.PlayerId = SettleNewcomer(world.Universes.At(account.Server),
            first.PlayerId ? NameOf(world.Universes.At(first.Server), first.PlayerId) : "Commander");
    }
    return account.PlayerId;
}

Json ToJson(LobbyAccount& account, const LobbyUser& user, World& world) {
    World& universe = world.Universes.At(account.Server);
    const Json player = FaceOf(universe, PlayerOf(account, user, world));
    Json details = Json::array({{{"type", "literal"}, {"title", "myAccounts.rank"},
        {"value", std::to_string(player.at("highscore").at("position").get<std::int64_t>())}}});
    if (std::ranges::count(player.at("status"), "vacation")) {
        details.push_back({{"type", "localized"}, {"title", "myAccounts.status"}, {"value", "playerStatus.vacation"}});
    }
    return {{"accountGroup", account.Server}, {"name", player.at("name")},
        {"bannedUntil", account.BannedUntil.empty() ? kLongAgo : account.BannedUntil},
        {"bannedReason", account.BannedUntil.empty() ? Json() : Json("Pushing")},
        {"lastPlayed", account.LastPlayed == Moment() ? kLongAgo : AsDate(account.LastPlayed)}, {"details", details},
        {"id", account.Id}, {"gameId", kGameId}, {"gameEnvironmentId", kGameId}};
}

Json ToJson(const LobbyServer& server, const World& world) {
    const Json settings = world.Universes.SettingsOf(server);
    const Json& fleets = settings.at("fleets");
    return {{"accountGroup", server.Key}, {"accountCreation", server.IsOpen}, {"name", server.Name},
        {"locale", server.Locale}, {"startDate", AsDate(DeviceTime() - std::chrono::days(server.AgeInDays))},
        {"endDate", kLongAgo}, {"players", {{"total", server.Players}, {"online", server.Online}}},
        {"preferred", server.IsPreferred},
        {"settings",
            {{"aks", 1}, {"serverLabel", server.Category}, {"economySpeed", settings.at("general").at("speedfactor")},
                {"fleetSpeedWar", fleets.at("fleetSpeedWar")}, {"fleetSpeedHolding", fleets.at("fleetSpeedHolding")},
                {"fleetSpeedPeaceful", fleets.at("fleetSpeedPeace")}, {"serverCategory", server.Category}}},
        {"gameId", kGameId}, {"gameEnvironmentId", kGameId}, {"multiLanguage", false},
        {"api", {{"baseUri", world.Lobby.GameServers + "server/" + server.Key}}}};
}

Answer GetUser(const Request& request, World& world) {
    const LobbyUser& user = UserOf(request, world);
    return {200, {{"id", user.Id}, {"locale", user.Locale}, {"email", user.Email}, {"displayName", ""},
                     {"validated", "2026-01-05T10:00:00+00:00"}}};
}

Answer GetAccounts(const Request& request, World& world) {
    request.Parameter("gameId");
    Json accounts = Json::array();
    LobbyUser& user = UserOf(request, world);
    for (LobbyAccount& account : user.Accounts) {
        accounts.push_back(ToJson(account, user, world));
    }
    return {200, accounts};
}

Answer PostAccount(const Request& request, World& world) {
    LobbyUser& user = UserOf(request, world);
    const Json wanted = request.Content();
    const auto& servers = world.Lobby.Servers;
    const auto server = std::ranges::find(servers, wanted.at("accountGroup").get<std::string>(), &LobbyServer::Key);
    if (server == servers.end() || !server->IsOpen) {
        throw Refusal{409, {"ACCOUNT_CREATION_DISABLED"}};
    }
    user.Accounts.push_back({world.Lobby.NewId(), server->Key});
    return {201, ToJson(user.Accounts.back(), user, world)};
}

Answer GetServers(const Request& request, World& world) {
    request.Parameter("gameId");
    UserOf(request, world);
    Json servers = Json::array();
    for (const LobbyServer& server : world.Lobby.Servers) {
        servers.push_back(ToJson(server, world));
    }
    return {200, servers};
}

Answer PostGameSession(const Request& request, World& world) {
    LobbyUser& user = UserOf(request, world);
    const auto account = std::ranges::find(user.Accounts, request.Captures[0], &LobbyAccount::Id);
    if (account == user.Accounts.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}};
    }
    if (!account->BannedUntil.empty()) {
        throw Refusal{403, {"ACCOUNT_BANNED"}};
    }
    const std::string session = "game-session-" + world.Lobby.NewId();
    world.Universes.At(account->Server).Session.Open[session] = PlayerOf(*account, user, world);
    account->LastPlayed = world.Now();
    return {201, {{"token", session}}};
}

/// Gives the guest's games, devices and session to the user that he has proved to be.
void Merge(LobbyUser& guest, LobbyUser& user, LobbyState& lobby) {
    user.Accounts.insert(user.Accounts.end(), guest.Accounts.begin(), guest.Accounts.end());
    user.Identities.merge(guest.Identities);
    for (auto& [session, owner] : lobby.Sessions) {
        owner = owner == guest.Id ? user.Id : owner;
    }
    lobby.Users.erase(std::string(guest.Id));
}

/// Completes a guest's account. Asked with an e-mail address alone, it tells whether that one is taken. A password with
/// it makes the guest a user, or brings him to the one he was before.
Answer PostComplete(const Request& request, World& world) {
    LobbyUser& user = UserOf(request, world);
    const Json wanted = request.Content();
    LobbyUser* other = world.Lobby.FindByEmail(wanted.at("email"));
    const bool isTaken = other != nullptr && other != &user;
    if (!wanted.contains("password")) {
        throw Refusal{409, {isTaken ? "USER_EXISTS" : "PASSWORD_REQUIRED"}};
    }
    if (!isTaken) {
        user.Email = wanted.at("email");
        user.Password = wanted.at("password");
        Welcome(user, world.Lobby);
        return {204};
    }
    if (!user.Email.empty() || other->Password != wanted.at("password").get<std::string>()) {
        throw Refusal{409, {"INVALID_CREDENTIALS"}};
    }
    CheckSecondFactor(request, *other, world.Lobby);
    Merge(user, *other, world.Lobby);
    return {204};
}

Answer PutCoupon(const Request& request, World& world) {
    if (request.Captures[0] != "STARDUST" || !UserOf(request, world).Coupons.insert(request.Captures[0]).second) {
        throw Refusal{404, {"INVALID_COUPON"}};
    }
    return {201};
}

/// Credits a purchase. Each token counts once, for the account that brings it first.
Answer PostPayment(const Request& request, World& world) {
    LobbyUser& user = UserOf(request, world);
    const auto account = std::ranges::find(user.Accounts, request.Captures[0], &LobbyAccount::Id);
    if (account == user.Accounts.end()) {
        throw Refusal{403, {"USER_NOT_ALLOWED"}};
    }
    const Json payment = request.Content();
    const auto purchase = world.Store.Sold.find(payment.at("purchaseToken"));
    if (purchase == world.Store.Sold.end() || purchase->second.Product != payment.value("productId", "")) {
        throw Refusal{409, {"PURCHASE_TOKEN_INVALID"}};
    }
    if (!purchase->second.IsPaid) {
        throw Refusal{409, {"PURCHASE_PENDING"}};
    }
    const auto [credit, isNew] = world.Store.Credited.emplace(purchase->first, account->Id);
    if (credit->second != account->Id) {
        throw Refusal{409, {"PAYMENT_DELIVERED_TO_OTHER_ACCOUNT"}};
    }
    if (isNew) {
        World& universe = world.Universes.At(account->Server);
        const std::int64_t player = PlayerOf(*account, user, world);
        TakeOver(universe, player);
        const Turn turn(universe, player);
        const auto product = std::ranges::find(StoreProducts(), purchase->second.Product, &StoreProduct::Id);
        universe.Player.BuyDarkMatter(world.Store.IsHappyHour ? product->Amount : UsualAmount(*product));
    }
    return {201};
}

Answer PostDeletionRequest(const Request& request, World& world) {
    UserOf(request, world);
    world.Lobby.Mail(request.Content().at("contactEmail"),
        "Shall your account be deleted? In practice there is nothing to confirm: it ends with the server.");
    return {201};
}

Answer GetPromotions(const Request& request, World& world) {
    const bool isGerman = request.Parameter("locale").starts_with("de");
    Json promotions = world.Lobby.Promotions;
    for (Json& promotion : promotions) {
        if (isGerman) {
            promotion["properties"].update(promotion["german"]);
        }
        promotion.erase("german");
        Json& image = promotion["properties"]["image"];
        if (const std::string name = image; name.starts_with("promotions/")) {
            image = world.Lobby.GameServers + "server/practice/static/images/" + name;
        }
    }
    return {200, promotions};
}

}  // namespace

LobbyUser& UserOf(const Request& request, World& world) {
    const auto session = world.Lobby.Sessions.find(request.Header("wm-session"));
    if (session == world.Lobby.Sessions.end()) {
        throw Refusal{401, {"INVALID_SESSION"}};
    }
    return world.Lobby.Users.at(session->second);
}

std::vector<Endpoint> LobbyUserEndpoints() {
    return {
        {"GET", "user/me", GetUser},
        {"GET", "user/me/accounts", GetAccounts},
        {"POST", "user/me/accounts", PostAccount},
        {"GET", "user/me/accountGroups", GetServers},
        {"POST", "account/{}/sessions", PostGameSession},
        {"POST", "account/{}/payments", PostPayment},
        {"POST", "user/me/complete", PostComplete},
        {"PUT", "user/me/coupons/{}", PutCoupon},
        {"POST", "user/me/deletionRequests", PostDeletionRequest},
        {"GET", "user/me/promotions", GetPromotions},
    };
}

std::vector<Endpoint> LobbyEndpoints() {
    std::vector<Endpoint> all = SignInEndpoints();
    for (const Endpoint& endpoint : LobbyUserEndpoints()) {
        all.push_back(endpoint);
    }
    return all;
}

}  // namespace zorna::practice
