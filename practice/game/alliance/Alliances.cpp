/*
 * Keeps the alliances of the practice world: their ranks, who belongs to them, who applies and who
 * leaves. Membership is stored twice, in the galaxy's list of players and, for players whom a
 * person plays, in their own record; MoveTo writes both, and AllianceIdOf trusts the record where
 * there is one. One house is written out in full at the start, and HouseOf makes the others when
 * they are first needed. LetPeopleComeAndGo sets a timer that renews itself and lets strangers
 * apply or a member leave. The id 0 means no alliance throughout.
 */
#include "practice/game/Alliances.h"

#include <algorithm>
#include <functional>
#include <ranges>

#include "practice/World.h"
#include "practice/game/Standings.h"
#include "practice/game/alliance/Applicants.h"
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

// HouseOf enters its chosen founder with the number 1, so that id must stay with the founder's
// rank. Both flags are needed as well, since Flagged looks ranks up by them.
std::vector<AllianceRank> FirstRanks() {
    return {{1, "Founder", AllPermissions(), "Founder"}, {2, "Newcomer", {"seeMemberList"}, "Newcomer"}};
}

AllianceHouse NorthernLight(const GalaxyState& galaxy) {
    AllianceHouse house;
    std::vector<std::string> nearlyAll = AllPermissions();
    // The right hand may do everything but dissolve the alliance. Handing over the lead asks for
    // that same permission, so it stays with the founder, while "rightHand" makes this rank fit to
    // receive the lead.
    std::erase(nearlyAll, "dissolveAlliance");
    house.Ranks = {{1, "Founder", AllPermissions(), "Founder"}, {3, "Right hand", nearlyAll},
        {4, "Navigator",
            {"seeApplications", "manageApplications", "seeMemberList", "seeMemberOnlineStatus",
                "writeBroadcastMessage"}},
        {2, "Newcomer", {"seeMemberList"}, "Newcomer"}};
    // Only ranks above the newcomers' are listed; AllianceHouse::Of gives all other members the
    // newcomers' rank.
    house.RankOf = {{kMarchetti, 1}, {kFirstPlayer, 3}, {kPauline, 3}, {280, 4}, {480, 4}, {460, 3}};
    house.Founded = DeviceTime() - std::chrono::days(1016);
    house.Joined = {{kFirstPlayer, house.Founded + std::chrono::days(40)}};
    // The younger a member is, the less time lies between him and the next. Who is away for long came earlier.
    const auto isAway = [](const Neighbour& member) {
        return member.Is("inactive") || member.Is("long-inactive") || member.Is("vacation");
    };
    for (int number = 1; const Neighbour& member : galaxy.Players | std::views::reverse) {
        if (member.AllianceId == kOwn && member.Id > kPauline) {
            // The gaps grow with the number: member 1 joined 2 days before FirstMoment and member
            // 5 joined 30 days before it, or 130 if he is away. The odd seconds move each of them
            // forward by a little more than five hours per number, so that they did not all join
            // at the same time of day.
            house.Joined[member.Id] =
                FirstMoment() - std::chrono::days(number * (number + 1) + (isAway(member) ? 100 : 0)) + 18397s * number;
            ++number;
        }
    }
    house.About = {{"logo", nullptr},
        {"internalText",
            "Welcome to all who are new!\n\nThis week we hold the line at [b]4:221[/b]. Whoever goes to bed sends his "
            "fleet on a long way first. Marchetti and Pauline answer questions."},
        {"externalText",
            "We watch over the northern rim since our first winter, share what we know and leave nobody alone with his "
            "attackers."}};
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

}  // namespace

const std::vector<std::string>& AllPermissions() {
    static const std::vector<std::string> all{"seeApplications", "manageApplications", "seeMemberList", "kickMember",
        "seeMemberOnlineStatus", "writeBroadcastMessage", "dissolveAlliance", "manageAlliance", "rightHand",
        "classSelection"};
    return all;
}

AlliancesState::AlliancesState(const GalaxyState& galaxy)
    : Houses{{kOwn, NorthernLight(galaxy)}}
    // The alliance of the pyres has just turned down the player and a stranger.
    , TurnedDown{{{kPyre, kFirstPlayer}, DeviceTime() + 30h}, {{kPyre, kStranger}, DeviceTime() + 30h}} {
    // Each applicant is noted in HaveApplied before the next is sought, or NextApplicant would
    // offer the same one three times. The first has waited 18677 seconds, a little over five
    // hours, and the last about four days. If nobody is left to apply, the entry is simply
    // dropped.
    for (const auto& [id, ago] : {std::pair(11, 18677s), std::pair(13, 194321s), std::pair(14, 356412s)}) {
        if (const auto applicant = NextApplicant(galaxy, HaveApplied)) {
            HaveApplied.insert(applicant->PlayerId);
            Applications.push_back({id, applicant->PlayerId, kOwn, applicant->Text, FirstMoment() - ago});
        }
    }
}

bool AllianceRank::Allows(const std::string& permission) const {
    return std::ranges::find(Permissions, permission) != Permissions.end();
}

// Returns the rank itself and not a copy, so a caller can change it in place. An unknown id ends
// the request with a 404.
AllianceRank& AllianceHouse::Rank(std::int64_t id) {
    const auto found = std::ranges::find(Ranks, id, &AllianceRank::Id);
    if (found == Ranks.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "allianceRank"}}};
    }
    return *found;
}

// The house must have a rank with this flag, because the result of the search is used without
// asking whether there is one. FirstRanks and NorthernLight both provide "Founder" and "Newcomer".
const AllianceRank& AllianceHouse::Flagged(const std::string& flag) const {
    return *std::ranges::find(Ranks, flag, &AllianceRank::Flag);
}

// A player without an entry is looked up as rank 0, and when no rank has the id, the newcomers'
// rank is the answer. The same happens if his entry names a rank that no longer exists, so entries
// need not be tidied up for that.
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

// For somebody whom a person plays, the record decides, and an alliance of null in it means none.
// For everybody else the galaxy's entry is all there is.
std::int64_t AllianceIdOf(const World& world, const Neighbour& player) {
    if (const Json* record = RecordOf(world, player.Id)) {
        const Json& alliance = record->at("alliance");
        return alliance.is_object() ? alliance.at("id").get<std::int64_t>() : 0;
    }
    return player.AllianceId;
}

// A member has to appear in both places, so a change to the record alone would not make him show
// up here. The founder comes first and the others keep the galaxy's order. A house that does not
// exist yet is not made, and then the order stays as it is.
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
        // The ranks must be in place before MembersOf is called below, because it finds this new
        // house and asks it for each member's rank. The founding date is the later of two:
        // alliance 9 takes 409 days ago or nine hours after the world began.
        house->second = {.Ranks = FirstRanks(),
            .Founded = std::max(DeviceTime() - std::chrono::days(400 + allianceId), world.Began + 1h * allianceId),
            .IsOpen = allianceId != kNova};
        // The strongest leads, but for those who are away or banned.
        const auto members = MembersOf(world, allianceId);
        const auto strength = [&](std::int64_t id) {
            return AwayFor(world, id) < 24h ? PointsOf(world, id, "total") : -1;
        };
        // Whoever has been away for a day or more counts as -1 and leads only if all the others
        // are away, too; among equals the first one wins. Without members there is no founder.
        if (const auto founder = std::ranges::max_element(members, {}, strength); founder != members.end()) {
            house->second.RankOf[*founder] = 1;
        }
    }
    return house->second;
}

// Moves a player to another alliance, or out of all with the id 0. His old rank is removed first,
// while AllianceIdOf can still tell where he was.
void MoveTo(World& world, std::int64_t playerId, std::int64_t allianceId) {
    if (const std::int64_t before = AllianceIdOf(world, playerId)) {
        HouseOf(world, before).RankOf.erase(playerId);
    }
    const auto neighbour = std::ranges::find(world.Galaxy.Players, playerId, &Neighbour::Id);
    if (neighbour != world.Galaxy.Players.end()) {
        // Keeps the alliance that he had before his very first move: going from 7 to 0 and then to
        // 12 leaves 7 here.
        neighbour->AllianceBefore = neighbour->AllianceBefore.value_or(neighbour->AllianceId);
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
    // Whoever has moved has no use for his open applications, no matter which alliance they went
    // to.
    std::erase_if(world.Alliances.Applications, [&](const auto& each) { return each.PlayerId == playerId; });
}

// The alliance must still exist, as its entry is used unasked. Members without a record need
// nothing, for they hold only the id.
void ShowAlliance(World& world, std::int64_t allianceId) {
    const Json face = FaceOf(*world.Galaxy.FindAlliance(allianceId));
    for (const std::int64_t member : MembersOf(world, allianceId)) {
        if (Json* record = RecordOf(world, member)) {
            (*record)["alliance"] = face;
        }
    }
}

void Dissolve(World& world, std::int64_t allianceId) {
    // MembersOf hands out its own list, so MoveTo may change memberships during the loop. The
    // house is erased only afterwards, because MoveTo asks HouseOf for the old house and would
    // bring a new one to life.
    for (const std::int64_t member : MembersOf(world, allianceId)) {
        MoveTo(world, member, 0);
    }
    world.Alliances.Houses.erase(allianceId);
    std::erase_if(world.Galaxy.Alliances, [&](const Alliance& each) { return each.Id == allianceId; });
    std::erase_if(world.Alliances.Applications, [&](const auto& each) { return each.AllianceId == allianceId; });
}

Json NewsOf(const World& world, const AllianceApplication& application) {
    return {{"type", "allianceNewApplication"}, {"applicationId", application.Id}, {"reason", application.Text},
        {"player", FaceOf(world, application.PlayerId)}};
}

void ApplyTo(World& world, std::int64_t allianceId, std::int64_t playerId, const std::string& text) {
    // The reference is used while the news goes out, so nothing may be added to the applications
    // inside the loop.
    const AllianceApplication& application = world.Alliances.Applications.emplace_back(
        AllianceApplication{++world.Alliances.LastId, playerId, allianceId, text, world.Now()});
    world.Social.See(playerId, world.Now());
    for (const std::int64_t member : MembersOf(world, allianceId)) {
        if (HouseOf(world, allianceId).Of(member).Allows("seeApplications")) {
            Tell(world, member, NewsOf(world, application), FaceOf(*world.Galaxy.FindAlliance(allianceId)));
        }
    }
}

namespace {

/// Lets a member leave whom no person plays. He does not come back.
void LetSomebodyLeave(World& world, std::int64_t allianceId) {
    constexpr std::size_t kFewest = 8;
    const auto members = MembersOf(world, allianceId);
    // Only a newcomer who was there within the last day and whom no person plays can go, and the
    // first such one is taken. With eight members or fewer nobody leaves, so the alliance does not
    // run empty.
    const auto leaving = std::ranges::find_if(members, [&](std::int64_t member) {
        return !RecordOf(world, member) && AwayFor(world, member) < 24h &&
               HouseOf(world, allianceId).Of(member).Flag == "Newcomer";
    });
    if (members.size() > kFewest && leaving != members.end()) {
        MoveTo(world, *leaving, 0);
        // Being in this set keeps NextApplicant from choosing him again.
        world.Alliances.HaveApplied.insert(*leaving);
        Tell(world, kFirstPlayer, {{"type", "allianceMemberLeft"}, {"player", FaceOf(world, *leaving)}},
            FaceOf(*world.Galaxy.FindAlliance(allianceId)));
    }
}

}  // namespace

void LetPeopleComeAndGo(World& world, std::chrono::seconds atLeast) {
    // People keep no timetable.
    const auto pause = atLeast * (100 + world.Alliances.LastId * 137 % 250) / 100;
    world.After(pause, [atLeast](World& later) {
        AlliancesState& state = later.Alliances;
        const std::int64_t visit = ++state.LastId;
        const std::int64_t alliance = AllianceIdOf(later, kFirstPlayer);
        // An application takes a second number from the same counter. After visit 15 the next
        // visits are therefore 16, 18 and so on up to 28, and visit 30 is the next on which
        // somebody may leave, as long as nothing else draws numbers.
        if (alliance && visit % 15 == 0) {
            LetSomebodyLeave(later, alliance);
        } else if (const auto applicant = NextApplicant(later.Galaxy, state.HaveApplied); alliance && applicant) {
            state.HaveApplied.insert(applicant->PlayerId);
            ApplyTo(later, alliance, applicant->PlayerId, applicant->Text);
        }
        // Sets the next timer even if nothing happened this time, so the chain goes on when the
        // player has no alliance. One call from outside is enough; a second would start another
        // chain beside the first.
        LetPeopleComeAndGo(later, atLeast);
    });
}

}  // namespace zorna::practice
