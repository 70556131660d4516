#include <fmt/chrono.h>

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Newcomers.h"
#include "practice/lobby/Endpoints.h"

namespace zorna::practice {
namespace {

constexpr const char* kGameId = "5f0c6c7e-95a1-4c13-a9a5-0c2b1ad6a001";
constexpr const char* kLongAgo = "0001-01-01T00:00:00Z";

const std::string& OrLongAgo(const std::string& date) {
    static const std::string none = kLongAgo;
    return date.empty() ? none : date;
}

Json ToJson(const LobbyAccount& account) {
    Json details = Json::array({{{"type", "literal"}, {"title", "myAccounts.rank"}, {"value", "1280"}}});
    if (account.IsOnVacation) {
        details.push_back({{"type", "localized"}, {"title", "myAccounts.status"}, {"value", "playerStatus.vacation"}});
    }
    return {{"accountGroup", account.Server}, {"name", account.Name}, {"bannedUntil", OrLongAgo(account.BannedUntil)},
        {"bannedReason", account.BannedUntil.empty() ? Json() : Json("Pushing")},
        {"lastPlayed", OrLongAgo(account.LastPlayed)}, {"details", details}, {"id", account.Id}, {"gameId", kGameId},
        {"gameEnvironmentId", kGameId}};
}

Json ToJson(const LobbyServer& server, const std::string& gameServers) {
    const auto start = std::chrono::system_clock::now() - std::chrono::hours(24 * server.AgeInDays);
    return {{"accountGroup", server.Key}, {"accountCreation", server.IsOpen}, {"name", server.Name},
        {"locale", server.Locale}, {"startDate", fmt::format("{:%FT%TZ}", fmt::gmtime(start))}, {"endDate", kLongAgo},
        {"players", {{"total", server.Online * 9}, {"online", server.Online}}}, {"preferred", server.IsPreferred},
        {"settings", {{"aks", 1}, {"serverLabel", server.Category}, {"economySpeed", server.EconomySpeed},
                         {"fleetSpeedWar", server.FleetSpeed}, {"fleetSpeedPeaceful", server.FleetSpeed},
                         {"serverCategory", server.Category}}},
        {"gameId", kGameId}, {"gameEnvironmentId", kGameId}, {"multiLanguage", false},
        {"api", {{"baseUri", gameServers + "server/" + server.Key}}}};
}

Answer GetUser(const Request& request, World& world) {
    const LobbyUser& user = UserOf(request, world);
    return {200, {{"id", user.Id}, {"locale", user.Locale}, {"email", user.Email}, {"displayName", ""},
                     {"validated", "2026-01-05T10:00:00+00:00"}}};
}

Answer GetAccounts(const Request& request, World& world) {
    request.Parameter("gameId");
    Json accounts = Json::array();
    for (const LobbyAccount& account : UserOf(request, world).Accounts) {
        accounts.push_back(ToJson(account));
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
    user.Accounts.push_back({.Id = world.Lobby.NewId(),
        .Server = server->Key,
        .Name = "Commander",
        .PlayerId = SettleNewcomer(world, "Commander")});
    return {201, ToJson(user.Accounts.back())};
}

Answer GetServers(const Request& request, World& world) {
    request.Parameter("gameId");
    UserOf(request, world);
    Json servers = Json::array();
    for (const LobbyServer& server : world.Lobby.Servers) {
        servers.push_back(ToJson(server, world.Lobby.GameServers));
    }
    return {200, servers};
}

Answer PostGameSession(const Request& request, World& world) {
    const auto& accounts = UserOf(request, world).Accounts;
    const auto account = std::ranges::find(accounts, request.Captures[0], &LobbyAccount::Id);
    if (account == accounts.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}};
    }
    if (!account->BannedUntil.empty()) {
        throw Refusal{403, {"ACCOUNT_BANNED"}};
    }
    const std::string session = "game-session-" + world.Lobby.NewId();
    world.Session.Open[session] = account->PlayerId;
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
        return {204};
    }
    if (!user.Email.empty() || other->Password != wanted.at("password").get<std::string>()) {
        throw Refusal{409, {"INVALID_CREDENTIALS"}};
    }
    CheckSecondFactor(request, *other);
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
    const auto& accounts = UserOf(request, world).Accounts;
    const auto account = std::ranges::find(accounts, request.Captures[0], &LobbyAccount::Id);
    if (account == accounts.end()) {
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
        TakeOver(world, account->PlayerId);
        const Turn turn(world, account->PlayerId);
        const auto product = std::ranges::find(StoreProducts(), purchase->second.Product, &StoreProduct::Id);
        world.Player.BuyDarkMatter(world.Store.IsHappyHour ? product->Amount : UsualAmount(*product));
    }
    return {201};
}

Answer PostDeletionRequest(const Request& request, World& world) {
    UserOf(request, world);
    request.Content().at("contactEmail");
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
