/*
 * Keeps the player's buddies, the requests to become one and the players he ignores. A request
 * waits in a list shared by all players until it is accepted, rejected or withdrawn, and accepting
 * turns it into a pair of buddies. Adding and removing both build that pair with Between, which
 * has to give the same key whichever player comes first. For a receiver whom no person plays, a
 * timer decides on the request later, finding it by its id.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/social/Presence.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

constexpr std::int64_t kMostBuddies = 50;

Json ActivityOf(const World& world, std::int64_t playerId) {
    const auto away = AwayFor(world, playerId);
    // Zero minutes away is what counts as online; the duration goes out in either case.
    return {
        {"Status", away == 0min ? "Online" : "Offline"}, {"duration", {{"value", away.count()}, {"unit", "Minutes"}}}};
}

Json FaceWithActivity(World& world, std::int64_t playerId) {
    Json face = FaceOf(world, playerId);
    // Lifts the position out of the highscore object to the top level. It has to be read before
    // the object is erased below.
    face["highscorePosition"] = face.at("highscore").at("position");
    face["activity"] = ActivityOf(world, playerId);
    face.erase("highscore");
    return face;
}

// The order of the two ids matters: the first player receives the event, and the face of the
// second is shown in it.
void TellBuddyNews(World& world, std::int64_t to, const char* type, std::int64_t about) {
    Tell(world, to, {{"type", type}, {"player", FaceOf(world, about)}});
}

Answer GetBuddies(const Request&, World& world) {
    Json buddies = Json::array();
    for (const auto& [one, other] : world.Social.Buddies) {
        const std::int64_t self = world.Player.Id();
        // The set holds the pairs of all players, so those without this one are passed over. In
        // the others he may stand on either side, and the buddy is the opposite half.
        if (one != self && other != self) {
            continue;
        }
        const std::int64_t id = one == self ? other : one;
        buddies.push_back(FaceWithActivity(world, id));
        if (const auto home = HomeOf(world, id)) {
            buddies.back()["homeSpaceObject"] = FaceOf(world, *home);
        }
    }
    return {200, buddies};
}

Answer DeleteBuddy(const Request& request, World& world) {
    const std::int64_t id = std::stoll(request.Captures[0]);
    if (id == world.Player.Id()) {
        throw Refusal{403, {"REMOVE_SELF_FROM_BUDDY_LIST"}};
    }
    // The number of erased pairs tells whether the two were buddies at all; with 0 the call is
    // refused and no news goes out.
    if (world.Social.Buddies.erase(Between(id, world.Player.Id())) == 0) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "player"}}};
    }
    TellBuddyNews(world, id, "buddyDeleted", world.Player.Id());
    return {204};
}

Answer GetRequests(const Request& request, World& world) {
    const std::string& wanted = request.Parameter("type");
    const std::int64_t self = world.Player.Id();
    Json requests = Json::array();
    // Not const, because listing a received request also marks it as read.
    for (BuddyRequest& each : world.Social.Requests) {
        const std::string type = each.From == self ? "sent" : "received";
        // A wanted type other than all, sent or received matches nothing and gives an empty list.
        if ((each.From != self && each.To != self) || (wanted != "all" && wanted != type)) {
            continue;
        }
        const Json actions = type == "sent" ? Json::array({"Withdraw"}) : Json::array({"Accept", "Decline", "Report"});
        // The flag goes into the answer before it is changed below, so a received request shows as
        // unread in the first list and as read from the next one on. Requests the player sent show
        // as read from the start.
        requests.push_back({{"id", each.Id}, {"type", type}, {"text", each.Text}, {"time", UnixTime(each.Time)},
            {"read", each.IsRead || type == "sent"}, {"actions", actions},
            {"player", FaceWithActivity(world, type == "sent" ? each.To : each.From)}});
        each.IsRead = each.IsRead || type == "received";
    }
    return {200, requests};
}

std::int64_t BuddiesOf(const World& world, std::int64_t playerId) {
    return std::ranges::count_if(world.Social.Buddies,
        [&](const Conversation& pair) { return pair.first == playerId || pair.second == playerId; });
}

// The direction counts: PostRequest asks twice with the ids swapped, to tell a request already
// sent from one that has come in.
bool HasAsked(const World& world, std::int64_t from, std::int64_t to) {
    return std::ranges::any_of(
        world.Social.Requests, [&](const BuddyRequest& each) { return each.From == from && each.To == to; });
}

/// Lets the other player decide on a request. Most accept after a while; one who is away does not answer.
void Decide(World& world, std::int64_t requestId) {
    auto& requests = world.Social.Requests;
    const auto request = std::ranges::find(requests, requestId, &BuddyRequest::Id);
    // The request may have been withdrawn before the timer fires, and then its id is no longer
    // found. A receiver who has a seat is left to decide for himself.
    if (request == requests.end() || world.FindSeat(request->To)) {
        return;
    }
    const Neighbour* asked = world.Galaxy.FindPlayer(request->To);
    // An empty status leads to acceptance; with any other the request stays in the list
    // unanswered.
    if (asked->Status.empty()) {
        world.Social.Buddies.insert(Between(request->From, request->To));
        world.Social.See(request->To, world.Now());
        TellBuddyNews(world, request->From, "buddyRequestAccepted", request->To);
        // Erased last, because the lines above still read the request through the iterator.
        requests.erase(request);
    }
}

Answer PostRequest(const Request& request, World& world) {
    const Json content = request.Content();
    const std::int64_t to = content.at("receiverId");
    const std::int64_t self = world.Player.Id();
    const Neighbour* asked = world.Galaxy.FindPlayer(to);
    // The player may not have been found yet, so the admin case tests the pointer first; an
    // unknown receiver is refused after these cases.
    const char* forbidden =
        to == self                    ? "BUDDY_SELF"
        : asked && asked->Is("admin") ? "BUDDY_REQUEST_TO_ADMIN"
        : !world.Player.Record.at("validated")
            ? "PLAYER_NOT_VALIDATED"
            : nullptr;
    if (forbidden) {
        throw Refusal{403, {forbidden}};
    }
    if (!asked) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "player"}}};
    }
    // The first match decides the error. A request that would cross one from the target is refused
    // as incoming, so two players do not get one in each direction this way.
    const char* obstacle =
        world.Social.AreBuddies(self, to)           ? "TARGET_ALREADY_BUDDY"
        : HasAsked(world, self, to)                 ? "BUDDY_REQUEST_ALREADY_SENT_TO_TARGET"
        : HasAsked(world, to, self)                 ? "BUDDY_REQUEST_ALREADY_INCOMING_FROM_TARGET"
        : world.Social.Ignored.contains({self, to}) ? "IGNORED_TARGET_PLAYER"
        : BuddiesOf(world, self) >= kMostBuddies
            ? "BUDDY_LIST_FULL"
            : nullptr;
    if (obstacle) {
        throw Refusal{409, {obstacle}};
    }
    // AskToBeBuddies raises the same counter, so ids do not repeat within the shared list.
    const std::int64_t id = ++world.Social.LastId;
    world.Social.Requests.push_back({id, self, to, content.at("text"), world.Now()});
    TellBuddyNews(world, to, "buddyRequestNew", self);
    // The timer carries the id and no iterator, as the list can change in the 40 seconds until it
    // fires.
    world.After(40s, [id](World& later) { Decide(later, id); });
    return {204};
}

using Side = std::int64_t BuddyRequest::*;

// The side is a pointer to the member From or To and says which role the player must have in the
// request. One that belongs to others gives the same 404 as one that does not exist.
auto Find(const Request& request, World& world, Side side) {
    auto& requests = world.Social.Requests;
    const auto found = std::ranges::find(requests, std::stoll(request.Captures[0]), &BuddyRequest::Id);
    if (found == requests.end() || (*found).*side != world.Player.Id()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "buddyRequest"}}};
    }
    return found;
}

BuddyRequest Settle(const Request& request, World& world, Side side) {
    const auto found = Find(request, world, side);
    // A copy, since accepting and rejecting still need both ids after the request is erased.
    const BuddyRequest settled = *found;
    world.Social.Requests.erase(found);
    return settled;
}

Answer DeleteRequest(const Request& request, World& world) {
    // The sender's side is required, so a receiver cannot withdraw a request; he has to reject it.
    Settle(request, world, &BuddyRequest::From);
    return {201};
}

Answer PostAccept(const Request& request, World& world) {
    // Stands before Settle, which removes the request: with a full list the request stays open and
    // can be accepted later.
    if (BuddiesOf(world, world.Player.Id()) >= kMostBuddies) {
        throw Refusal{409, {"BUDDY_LIST_FULL"}};
    }
    const BuddyRequest accepted = Settle(request, world, &BuddyRequest::To);
    world.Social.Buddies.insert(Between(accepted.From, accepted.To));
    TellBuddyNews(world, accepted.From, "buddyRequestAccepted", accepted.To);
    return {204};
}

Answer PostRejection(const Request& request, World& world) {
    const BuddyRequest rejected = Settle(request, world, &BuddyRequest::To);
    TellBuddyNews(world, rejected.From, "buddyRequestRejected", rejected.To);
    return {204};
}

Answer PostReport(const Request& request, World& world) {
    Find(request, world, &BuddyRequest::To);
    return {204};
}

Answer GetIgnored(const Request&, World& world) {
    Json ignored = Json::array();
    // These pairs have a direction, who ignores whom, so they are not built with Between and just
    // the first half is compared.
    for (const auto& [who, whom] : world.Social.Ignored) {
        if (who == world.Player.Id()) {
            ignored.push_back({{"player", FaceOf(world, whom)}, {"actions", {{{"type", "unignore"}}}}});
        }
    }
    return {200, ignored};
}

Answer PostIgnored(const Request& request, World& world) {
    const std::int64_t id = request.Content().at("playerId");
    if (id == world.Player.Id()) {
        throw Refusal{403, {"BUDDY_SELF"}};
    }
    if (!world.Galaxy.FindPlayer(id)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "player"}}};
    }
    // The second part of the result is false when the pair was there already, so one call both
    // adds it and finds a duplicate.
    if (!world.Social.Ignored.emplace(world.Player.Id(), id).second) {
        throw Refusal{409, {"IGNORED_TARGET_PLAYER"}};
    }
    return {201};
}

Answer DeleteIgnored(const Request& request, World& world) {
    if (world.Social.Ignored.erase({world.Player.Id(), std::stoll(request.Captures[0])}) == 0) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "player"}}};
    }
    return {204};
}

}  // namespace

// Enters a request from another player to this one, the reverse of PostRequest. It makes none of
// that handler's checks for buddies, open requests or ignored players, and it starts no timer, as
// the answer is up to the player.
void AskToBeBuddies(World& world, std::int64_t playerId, const std::string& text) {
    world.Social.Requests.push_back({++world.Social.LastId, playerId, world.Player.Id(), text, world.Now()});
    world.Social.See(playerId, world.Now());
    TellBuddyNews(world, world.Player.Id(), "buddyRequestNew", playerId);
}

std::vector<Endpoint> BuddyEndpoints() {
    return {
        {"GET", "player/me/buddies", GetBuddies},
        {"DELETE", "player/me/buddy/{}", DeleteBuddy},
        {"GET", "player/me/buddyRequests", GetRequests},
        {"POST", "player/me/buddyRequests", PostRequest},
        {"DELETE", "player/me/buddyRequest/{}", DeleteRequest},
        {"POST", "player/me/buddyRequest/{}/accept", PostAccept},
        {"POST", "player/me/buddyRequest/{}/reject", PostRejection},
        {"POST", "player/me/buddyRequest/{}/report", PostReport},
        {"GET", "player/me/ignored/players", GetIgnored},
        {"POST", "player/me/ignored/players", PostIgnored},
        {"DELETE", "player/me/ignored/players/{}", DeleteIgnored},
    };
}

}  // namespace zorna::practice
