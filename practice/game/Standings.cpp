/*
 * Works out the highscores of players and alliances. A player's points in most categories are a
 * share of the score he started with, plus what was counted since. The Count functions add to
 * `Built`, which holds resources, and a thousand of them make a point when it is read. Rankings
 * are not stored: each call computes the points of today and of before, and sorts by both. Where
 * nothing is recorded of a player, StrengthOf supplies steady numbers. CountPossessions sets the
 * start anew and clears what was counted, so it has to come before the counting that shall last.
 */
#include "practice/game/Standings.h"

#include <algorithm>
#include <limits>
#include <set>
#include <utility>

#include "practice/World.h"
#include "practice/game/fleets/Battle.h"
#include "practice/game/planets/Orders.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

const std::string kTotal = "total";

/// The points before of who was not there yet.
constexpr auto kNone = std::numeric_limits<std::int64_t>::min();

/// Honour follows the rank that everybody sees: "rank_starlord1" has most of it, "rank_bandit1" has lost most.
std::int64_t HonorOf(const Neighbour& player) {
    const std::int64_t strength = StrengthOf(player.Id, "honor");
    if (player.Rank != "unknown") {
        // Rank 1 gives '4' - '1' = 3 steps and 3 * 3 * 300 = 2700 honour, rank 2 gives 1200 and
        // rank 3 gives 300. A strength stays below 100, so the ranks never overlap. Without a rank
        // honour ends at 99 * 96 / 33 - 20 = 268.
        const std::int64_t steps = '4' - player.Rank.back();
        return (player.Rank.starts_with("rank_bandit") ? -1 : 1) * (steps * steps * 300 + strength);
    }
    // A second measure beside the strength, which many share, tells them apart. The first rank asks for more than both.
    return player.Score < 2000 ? 0 : strength * (player.Score % 97) / 33 - 20;
}

/// The points that a player has built up in a category since the server started.
std::int64_t BuiltIn(const Neighbour& player, const std::string& category) {
    // The cast cuts towards zero: 2500 resources are 2 points, and -2500 are -2. A category in
    // which nothing was counted gives 0.
    const auto built = player.Built.find(category);
    return built == player.Built.end() ? 0 : static_cast<std::int64_t>(built->second / 1000);
}

std::int64_t TotalOf(const Neighbour& player) { return player.Score + BuiltIn(player, kTotal); }

/// The share that a category had in a player's points when the server started. Economy, research and military make up
/// the total.
std::int64_t ShareOf(const Neighbour& player, const std::string& category) {
    // Takes between `least` and just under `most` percent. For the economy a strength of 30 gives
    // 35 + 30 % 20 = 45 percent, so 1000 points hold 450 of it.
    const auto part = [&](std::int64_t whole, const char* what, std::int64_t least, std::int64_t most) {
        return whole * (least + StrengthOf(player.Id, what) % (most - least)) / 100;
    };
    // What CountPossessions has recorded goes before the estimate.
    const auto owned = [&](const std::string& what, std::int64_t otherwise) {
        const auto cost = player.Owned.find(what);
        return cost == player.Owned.end() ? otherwise : static_cast<std::int64_t>(cost->second / 1000);
    };
    const std::int64_t economy = owned("economy", part(player.Score, "economy", 35, 55));
    const std::int64_t research = owned("research", part(player.Score, "research", 15, 30));
    // Military is what remains, so the three add up to the score, whatever the divisions have cut
    // off. With estimated shares of at most 54 and 29 percent it cannot become negative.
    const std::int64_t military = player.Score - economy - research;
    const std::int64_t lost = part(military, "militaryLost", 5, 60);
    // The lifeform shares are parts of economy and research, not points on top of them.
    const std::int64_t homes = owned("lifeformEco", part(economy, "lifeformEco", 1, 30));
    const std::int64_t studies = owned("lifeformTech", part(research, "lifeformTech", 1, 30));
    const std::int64_t discovery = part(research, "lifeformDiscovery", 1, 20);
    return category == "economy"             ? economy
           : category == "research"          ? research
           : category == "military"          ? military
           : category == "militaryBuilt"     ? military + lost
           : category == "militaryLost"      ? lost
           : category == "militaryDestroyed" ? part(military, "militaryDestroyed", 5, 90)
           : category == "lifeform"          ? homes + studies + discovery
           : category == "lifeformEco"       ? homes
           : category == "lifeformTech"      ? studies
           : category == "lifeformDiscovery" ? discovery
                                             : 0;
}

/// The trophies of this universe.
std::int64_t TrophiesOf(const World& world, const Neighbour& player) {
    // Someone with a seat has real achievements to count. For the others the number is estimated:
    // a score of 250000 and a strength of 40 give 290 tiers, hence 2900 points.
    const Seat* seat = world.FindSeat(player.Id);
    const std::int64_t others = player.Score / 1000 + StrengthOf(player.Id, "achievement");
    return kPointsOfAnAchievement * (seat ? ReachedTiers(*seat) : others);
}

/// The trophies of all universes. Where else a person plays, the lobby knows; of the others, half do so, too.
std::int64_t TrophiesEverywhere(const World& world, const Neighbour& player) {
    using Self = std::pair<const World*, std::int64_t>;
    // A set, so that a player whom several accounts or users name is counted once.
    std::set<Self> selves;
    for (const auto& [id, user] : world.Lobby.Users) {
        std::set<Self> his;
        for (const LobbyAccount& account : user.Accounts) {
            if (account.PlayerId) {
                his.emplace(&world.Universes.At(account.Server), account.PlayerId);
            }
        }
        // All accounts of a user are gathered before this test, because any of them may be the one
        // that ties him to this player.
        if (his.contains({&world, player.Id})) {
            selves.merge(his);
        }
    }
    if (selves.empty()) {
        // Strengths up to 50 give nothing, and one of 70 adds 20 tiers, or 200 points.
        const std::int64_t elsewhere = std::max<std::int64_t>(StrengthOf(player.Id, "elsewhere") - 50, 0);
        return TrophiesOf(world, player) + kPointsOfAnAchievement * elsewhere;
    }
    std::int64_t all = 0;
    for (const auto& [universe, self] : selves) {
        // This has to be the local category: "achievement" would lead back into this function
        // without end.
        all += PointsOf(*universe, self, "achievementLocal");
    }
    return all;
}

std::int64_t PointsOf(const World& world, const Neighbour& player, const std::string& category) {
    if (category == kTotal) {
        return TotalOf(player);
    }
    if (category == "achievement") {
        return TrophiesEverywhere(world, player);
    }
    if (category == "achievementLocal") {
        return TrophiesOf(world, player);
    }
    if (category == "honor") {
        // Real honour exists only for a player with a seat; that of the others is derived from
        // their rank.
        const Seat* seat = world.FindSeat(player.Id);
        return seat ? seat->Player.Honour() : HonorOf(player);
    }
    return ShareOf(player, category) + BuiltIn(player, category);
}

/// Gives everybody his ranks. Of two with the same points, the older one stands ahead.
Ranking Ranked(Ranking all, std::int64_t first) {
    const auto rank = [&](std::int64_t Standing::* points, std::int64_t Standing::* place) {
        std::ranges::sort(all, [&](const Standing& one, const Standing& other) {
            return one.*points != other.*points ? one.*points > other.*points : one.Id < other.Id;
        });
        for (std::size_t i = 0; i < all.size(); ++i) {
            all[i].*place = first + static_cast<std::int64_t>(i);
        }
    };
    // Each call sorts the whole list anew. The points of today come last, so that the ranking
    // leaves here in today's order.
    rank(&Standing::PointsBefore, &Standing::RankBefore);
    rank(&Standing::Points, &Standing::Rank);
    for (Standing& each : all) {
        // As the lowest number there is, kNone sorted the newcomers behind everybody, where they
        // took no place from others. Their own place is now replaced by 0.
        each.RankBefore = each.PointsBefore == kNone ? 0 : each.RankBefore;
    }
    return all;
}

Standing ScoreOf(const World& world, const Neighbour& player, const std::string& category) {
    const std::int64_t points = PointsOf(world, player, category);
    // Takes off what was built since the start, then a growth of 0 to 2 percent: from 10000
    // points, 2 percent leave 9800. The absolute value lets negative honour have been lower, too:
    // -1000 becomes -1020. A player whose starting score is 0 counts as not there yet.
    const std::int64_t before = points - BuiltIn(player, category);
    const std::int64_t growth = std::abs(before) * (StrengthOf(player.Id, "growth") % 3) / 100;
    return {.Id = player.Id, .Points = points, .PointsBefore = player.Score ? before - growth : kNone};
}

/// Adds to a player's points what something of his is worth.
void Count(World& world, std::int64_t playerId, int technology, double worth) {
    // The categories that each type of technology feeds beside the total. A type that is not
    // listed makes `at` throw below.
    static const std::map<std::string, std::vector<const char*>> categories{{"building", {"economy"}},
        {"research", {"research"}}, {"ship", {"military", "militaryBuilt"}}, {"defense", {"military", "militaryBuilt"}},
        {"missile", {"military", "militaryBuilt"}}, {"lfbuilding", {"economy", "lifeform", "lifeformEco"}},
        {"lfresearch", {"research", "lifeform", "lifeformTech"}}};
    const auto player = std::ranges::find(world.Galaxy.Players, playerId, &Neighbour::Id);
    if (player == world.Galaxy.Players.end()) {
        return;
    }
    player->Built[kTotal] += worth;
    // A ship worth 4000 that is taken away lowers the total and "military" by 4 points, while
    // "militaryBuilt" keeps them.
    for (const std::string category : categories.at(TechnologyOf(technology).Type)) {
        // What has been used up was built all the same.
        player->Built[category] += category == "militaryBuilt" ? std::max(worth, 0.0) : worth;
    }
}

double CostOf(const Technology& technology, std::int64_t level) {
    Amounts price = PriceOf(technology, level);
    std::erase_if(price, [](const auto& part) { return !IsPaid(part.first); });
    return SumOf(price);
}

}  // namespace

Ranking PlayersBy(const World& world, const std::string& category) {
    Ranking all;
    for (const Neighbour& player : world.Galaxy.Players) {
        if (player.Type == "player") {
            all.push_back(ScoreOf(world, player, category));
        }
    }
    return Ranked(std::move(all), world.Galaxy.FirstRank);
}

Ranking AlliancesBy(const World& world, const std::string& category) {
    std::map<std::int64_t, std::int64_t> today;
    std::map<std::int64_t, std::int64_t> before;
    for (const Neighbour& player : world.Galaxy.Players) {
        const Standing score = ScoreOf(world, player, category);
        // Today's points go to the alliance of today, yesterday's to the one the player was in
        // before. Whoever changes sides thus moves his points without altering yesterday's ranks.
        today[AllianceIdOf(world, player)] += score.Points;
        if (score.PointsBefore != kNone) {
            before[player.AllianceBefore.value_or(player.AllianceId)] += score.PointsBefore;
        }
    }
    Ranking all;
    for (const Alliance& alliance : world.Galaxy.Alliances) {
        const auto sum = before.find(alliance.Id);
        // An alliance for which nobody had points before gets kNone, and so 0 as its earlier rank.
        all.push_back({.Id = alliance.Id,
            .Points = today[alliance.Id],
            .PointsBefore = sum == before.end() ? kNone : sum->second});
    }
    return Ranked(std::move(all), 1);
}

Standing StandingIn(const Ranking& ranking, std::int64_t id) {
    const auto found = std::ranges::find(ranking, id, &Standing::Id);
    return found == ranking.end() ? Standing{.Id = id} : *found;
}

Json ToJson(const Standing& standing) { return {{"position", standing.Rank}, {"points", standing.Points}}; }

std::int64_t PointsOf(const World& world, std::int64_t playerId, const std::string& category) {
    const Neighbour* player = world.Galaxy.FindPlayer(playerId);
    return player ? PointsOf(world, *player, category) : 0;
}

// Finds the place by counting who stands ahead, without sorting. The rule for equal points must
// stay that of Ranked, or this place would differ from the one in PlayersBy. The number of players
// sent is the last place: with a first rank of 100 and 50 players it is 149.
Json HighscoreOf(const World& world, std::int64_t playerId) {
    const Neighbour* self = world.Galaxy.FindPlayer(playerId);
    const std::int64_t own = self ? TotalOf(*self) : 0;
    std::int64_t rank = world.Galaxy.FirstRank;
    std::int64_t last = rank - 1;
    for (const Neighbour& player : world.Galaxy.Players) {
        if (player.Type == "player") {
            const std::int64_t points = TotalOf(player);
            rank += points > own || (points == own && player.Id < playerId) ? 1 : 0;
            ++last;
        }
    }
    return {{"position", rank}, {"totalNumberOfPlayers", last}, {"score", own}};
}

void CountAsBuilt(World& world, std::int64_t playerId, const Order& order) {
    // For a demolition the order's amount is the level that remains. With an amount of 4, level 5
    // is taken off at its full price.
    if (order.Mode == "Demolish") {
        CountAsGiven(world, playerId, order.Technology, order.Work.Amount + 1, order.Work.Amount);
    } else {
        Count(world, playerId, order.Technology, SumOf(order.Work.Paid));
    }
}

void CountAsGiven(World& world, std::int64_t playerId, int id, std::int64_t before, std::int64_t after) {
    const Technology& technology = TechnologyOf(id);
    const auto [least, most] = std::minmax(before, after);
    double worth = 0;
    // Units all cost the same, so one price is multiplied. Each level has its own price: from 3 to
    // 5 the levels 4 and 5 are added up, and from 5 to 3 the same sum is subtracted.
    if (IsUnit(technology)) {
        worth = static_cast<double>(most - least) * CostOf(technology, 1);
    } else {
        for (std::int64_t level = least + 1; level <= most; ++level) {
            worth += CostOf(technology, level);
        }
    }
    Count(world, playerId, id, after < before ? -worth : worth);
}

void CountPossessions(World& world) {
    const std::int64_t self = world.Player.Id();
    Neighbour& player = *std::ranges::find(world.Galaxy.Players, self, &Neighbour::Id);
    // `Built` serves as a scratch pad here: it is emptied, filled with the worth of all that the
    // player has, and then moved to `Owned`.
    player.Built.clear();
    for (const Planet& planet : world.Planets.All) {
        for (const auto& [technology, level] : planet.Has) {
            CountAsGiven(world, self, technology, 0, level);
        }
    }
    for (const auto& [technology, level] : world.Planets.Researches) {
        CountAsGiven(world, self, technology, 0, level);
    }
    // Leaving `Built` empty matters, since the score now contains these possessions and they would
    // count twice otherwise.
    player.Owned = std::exchange(player.Built, {});
    player.Score = static_cast<std::int64_t>(player.Owned[kTotal] / 1000);
}

void CountAsFought(World& world, const Fighter& fighter, const Battle& fought) {
    const auto player = std::ranges::find(world.Galaxy.Players, fighter.PlayerId, &Neighbour::Id);
    if (player == world.Galaxy.Players.end()) {
        return;
    }
    const double lost = SumOf(WorthOf(fighter.Lost()));
    // Fighters on the same side share the enemy's losses equally, whatever each of them brought.
    // If two attackers destroy 10000 resources, each gets 5000, or 5 points. The fighter himself
    // is among those counted, so there is at least one to divide by.
    const auto comrades = std::ranges::count(fought.Fighters, fighter.IsAttacker, &Fighter::IsAttacker);
    player->Built["militaryDestroyed"] +=
        SumOf(WorthOf(fought.Lost(!fighter.IsAttacker))) / static_cast<double>(comrades);
    player->Built["militaryLost"] += lost;
    player->Built["military"] -= lost;
    player->Built[kTotal] -= lost;
}

void CountAsRepaired(World& world, std::int64_t playerId, const Units& units) {
    const auto player = std::ranges::find(world.Galaxy.Players, playerId, &Neighbour::Id);
    if (player != world.Galaxy.Players.end()) {
        const double worth = SumOf(WorthOf(units));
        // "militaryLost" and "militaryBuilt" stay as they are: the loss did happen, and nothing
        // new was built.
        player->Built["military"] += worth;
        player->Built[kTotal] += worth;
    }
}

std::int64_t StrengthOf(std::int64_t playerId, const std::string& what) {
    // Neighbouring ids lie far apart, so that their strengths do, too.
    const std::uint64_t mixed =
        (std::hash<std::string>()(what) + static_cast<std::uint64_t>(playerId)) * 0x9E3779B97F4A7C15;
    // The upper half of the product is used because the multiplication carries the low bits of the
    // id up into it. Unsigned arithmetic may overflow without harm, and the result lies between 0
    // and 99.
    return static_cast<std::int64_t>((mixed >> 32) % 100);
}

}  // namespace zorna::practice
