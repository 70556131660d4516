#include "practice/game/Alliances.h"

#include <algorithm>
#include <functional>

#include "practice/World.h"
#include "practice/game/Standings.h"
#include "practice/game/alliance/Permissions.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/social/Presence.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

constexpr std::int64_t kOwn = 7;
constexpr std::int64_t kNova = 10;
constexpr std::int64_t kPyre = 9;
constexpr std::int64_t kMarchetti = 101;
constexpr std::int64_t kPauline = 102;

std::vector<AllianceRank> FirstRanks() {
    return {{1, "Founder", AllPermissions(), "Founder"}, {2, "Newcomer", {"seeMemberList"}, "Newcomer"}};
}

AllianceHouse NorthernLight() {
    AllianceHouse house;
    std::vector<std::string> nearlyAll = AllPermissions();
    std::erase(nearlyAll, "dissolveAlliance");
    house.Ranks = {{1, "Founder", AllPermissions(), "Founder"}, {3, "Right hand", nearlyAll},
        {4, "Navigator",
            {"seeApplications", "manageApplications", "seeMemberList", "seeMemberOnlineStatus",
                "writeBroadcastMessage"}},
        {2, "Newcomer", {"seeMemberList"}, "Newcomer"}};
    house.RankOf = {{kMarchetti, 1}, {kFirstPlayer, 3}, {kPauline, 3}, {280, 4}, {480, 4}, {460, 3}};
    house.Founded = DeviceTime() - std::chrono::days(1016);
    house.About = {{"logo", nullptr}, {"externalUrl", "https://light.example.org"},
        {"internalText",
            "Welcome, all five new ones!\n\nThis week we hold the line at [b]4:221[/b]. Fleets go home "
            "before midnight, phalanx on duty: Pauline."},
        {"externalText",
            "We watch over the northern rim since the first winter. [url=https://light.example.org]More "
            "about us[/url]"}};
    house.ApplicationText = "Tell us where you fly and when you are there.";
    return house;
}

/// The record of a player whom a person plays; none for all others.
template <class AnyWorld>
auto* RecordOf(AnyWorld& world, std::int64_t playerId) {
    const auto seat = world.Others.find(playerId);
    return playerId == world.Player.Id() ? &world.Player.Record
           : seat != world.Others.end()  ? &seat->second.Player.Record
                                         : nullptr;
}

const char* const kWishes[] = {"I play every evening and have forty recyclers that could follow your fleets.",
    "Looking for people to fly expeditions with.", "Moin! Nehmt ihr noch jemanden auf?",
    "I left my old alliance last week and would like to start again with you."};

}  // namespace

const std::vector<std::string>& AllPermissions() {
    static const std::vector<std::string> all{"seeApplications", "manageApplications", "seeMemberList", "kickMember",
        "seeMemberOnlineStatus", "writeBroadcastMessage", "dissolveAlliance", "manageAlliance", "rightHand",
        "classSelection"};
    return all;
}

AlliancesState::AlliancesState()
    : Houses{{kOwn, NorthernLight()}}
    , Applications{{11, 108, kOwn,
                       "Hello! I play every evening and have 40 recyclers that could follow your fleets. My planets "
                       "are in galaxy 4, two systems from yours. Pauline knows me from Pegasus.",
                       DeviceTime() - 5h},
          {13, 110, kOwn, kWishes[2], DeviceTime() - 54h}, {14, 113, kOwn, kWishes[3], DeviceTime() - 99h}}
    // The alliance of the pyres has just turned down the player and a stranger.
    , TurnedDown{{{kPyre, kFirstPlayer}, DeviceTime() + 30h}, {{kPyre, kStranger}, DeviceTime() + 30h}} {}

bool AllianceRank::Allows(const std::string& permission) const {
    return std::ranges::find(Permissions, permission) != Permissions.end();
}

AllianceRank& AllianceHouse::Rank(std::int64_t id) {
    const auto found = std::ranges::find(Ranks, id, &AllianceRank::Id);
    if (found == Ranks.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "allianceRank"}}};
    }
    return *found;
}

const AllianceRank& AllianceHouse::Flagged(const std::string& flag) const {
    return *std::ranges::find(Ranks, flag, &AllianceRank::Flag);
}

const AllianceRank& AllianceHouse::Of(std::int64_t playerId) const {
    const auto given = RankOf.find(playerId);
    const auto rank =
        std::ranges::find(Ranks, given == RankOf.end() ? std::int64_t{0} : given->second, &AllianceRank::Id);
    return rank == Ranks.end() ? Flagged("Newcomer") : *rank;
}

std::int64_t AllianceIdOf(const World& world, std::int64_t playerId) {
    const Neighbour* player = world.Galaxy.FindPlayer(playerId);
    return player ? AllianceIdOf(world, *player) : 0;
}

std::int64_t AllianceIdOf(const World& world, const Neighbour& player) {
    if (const Json* record = RecordOf(world, player.Id)) {
        const Json& alliance = record->at("alliance");
        return alliance.is_object() ? alliance.at("id").get<std::int64_t>() : 0;
    }
    return player.AllianceId;
}

std::vector<std::int64_t> MembersOf(const World& world, std::int64_t allianceId) {
    std::vector<std::int64_t> members;
    for (const Neighbour& player : world.Galaxy.Players) {
        // Only who seems to be a member is asked himself, which takes longer.
        if (player.AllianceId == allianceId && AllianceIdOf(world, player) == allianceId) {
            members.push_back(player.Id);
        }
    }
    if (const auto house = world.Alliances.Houses.find(allianceId); house != world.Alliances.Houses.end()) {
        std::ranges::stable_partition(members, [&](std::int64_t id) { return house->second.Of(id).Flag == "Founder"; });
    }
    return members;
}

AllianceHouse& HouseOf(World& world, std::int64_t allianceId) {
    const auto [house, isNew] = world.Alliances.Houses.try_emplace(allianceId);
    if (isNew) {
        house->second = {.Ranks = FirstRanks(),
            .Founded = std::max(DeviceTime() - std::chrono::days(400 + allianceId), world.Began + 1h * allianceId),
            .About = {{"externalUrl", "alliance-" + std::to_string(allianceId) + ".example.org"}},
            .IsOpen = allianceId != kNova};
        // The strongest leads, but for those who are away or banned.
        const auto members = MembersOf(world, allianceId);
        const auto strength = [&](std::int64_t id) {
            return AwayFor(world, id) < 24h ? PointsOf(world, id, "total") : -1;
        };
        if (const auto founder = std::ranges::max_element(members, {}, strength); founder != members.end()) {
            house->second.RankOf[*founder] = 1;
        }
    }
    return house->second;
}

void MoveTo(World& world, std::int64_t playerId, std::int64_t allianceId) {
    if (const std::int64_t before = AllianceIdOf(world, playerId)) {
        HouseOf(world, before).RankOf.erase(playerId);
    }
    const auto neighbour = std::ranges::find(world.Galaxy.Players, playerId, &Neighbour::Id);
    if (neighbour != world.Galaxy.Players.end()) {
        neighbour->AllianceId = allianceId;
    }
    if (Json* record = RecordOf(world, playerId)) {
        const Alliance* alliance = world.Galaxy.FindAlliance(allianceId);
        (*record)["alliance"] = alliance ? FaceOf(*alliance) : Json();
        record->erase("allianceApplication");
    }
    if (allianceId) {
        HouseOf(world, allianceId).Joined[playerId] = world.Now();
    }
    std::erase_if(world.Alliances.Applications, [&](const auto& each) { return each.PlayerId == playerId; });
}

void ShowAlliance(World& world, std::int64_t allianceId) {
    const Json face = FaceOf(*world.Galaxy.FindAlliance(allianceId));
    for (const std::int64_t member : MembersOf(world, allianceId)) {
        if (Json* record = RecordOf(world, member)) {
            (*record)["alliance"] = face;
        }
    }
}

void Dissolve(World& world, std::int64_t allianceId) {
    for (const std::int64_t member : MembersOf(world, allianceId)) {
        MoveTo(world, member, 0);
    }
    world.Alliances.Houses.erase(allianceId);
    std::erase_if(world.Galaxy.Alliances, [&](const Alliance& each) { return each.Id == allianceId; });
    std::erase_if(world.Alliances.Applications, [&](const auto& each) { return each.AllianceId == allianceId; });
}

void ApplyTo(World& world, std::int64_t allianceId, std::int64_t playerId, const std::string& text) {
    world.Alliances.Applications.push_back({++world.Alliances.LastId, playerId, allianceId, text, world.Now()});
    for (const std::int64_t member : MembersOf(world, allianceId)) {
        if (HouseOf(world, allianceId).Of(member).Allows("seeApplications")) {
            Tell(world, member,
                {{"type", "allianceNewApplication"}, {"applicationId", world.Alliances.LastId}, {"reason", text},
                    {"player", FaceOf(world, playerId)}});
        }
    }
}

void LetPeopleComeAndGo(World& world, std::chrono::seconds every) {
    world.After(every, [every](World& later) {
        const std::int64_t visit = ++later.Alliances.LastId;
        const std::int64_t alliance = AllianceIdOf(later, kFirstPlayer);
        const auto strangers = MembersOf(later, 0);
        if (alliance && visit % 3 != 0) {
            ApplyTo(later, alliance, strangers[visit % strangers.size()], kWishes[visit % std::size(kWishes)]);
        } else if (const auto members = MembersOf(later, alliance); alliance && members.size() > 8) {
            if (const std::int64_t leaving = members.back(); !RecordOf(later, leaving)) {
                MoveTo(later, leaving, 0);
                Tell(later, kFirstPlayer, {{"type", "allianceMemberLeft"}, {"player", FaceOf(later, leaving)}});
            }
        }
        LetPeopleComeAndGo(later, every);
    });
}

}  // namespace zorna::practice
