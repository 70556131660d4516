/*
 * Tells how far the player has come in each feat and which tiers carry a prize. No event marks a
 * tier as reached: IsReached notices it when somebody asks, and records the moment in the seat's
 * achievements. Listing, counting and looking up a title all pass through it, so each of them may
 * add such a record.
 */
#include <fmt/format.h>

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/achievements/Feats.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

std::string InGroups(std::int64_t number, char separator) {
    std::string digits = std::to_string(number);
    // Works from the right, so that an insertion does not move the places still to come: 1234567
    // becomes 1234,567 and then 1,234,567. Three digits or fewer stay as they are.
    for (auto place = std::ssize(digits) - 3; place > 0; place -= 3) {
        digits.insert(static_cast<std::size_t>(place), 1, separator);
    }
    return digits;
}

bool IsReached(const Seat& player, const Feat& feat, std::size_t step) {
    auto& reached = player.Achievements.Reached;
    const std::string id = feat.TierId(step + 1);
    // Once recorded, a tier stays reached even if the count falls again. Its time is that of the
    // first call that noticed it, not of the deed itself. Steps count from 0, the ids of tiers
    // from 1.
    if (!reached.contains(id) && feat.Count(player, feat.What) >= feat.Steps[step].Total) {
        reached.emplace(id, player.Planets.Now);
    }
    return reached.contains(id);
}

Json TierOf(World& world, const Feat& feat, std::size_t step) {
    const std::string locale = world.Player.Record.at("language");
    const auto& [total, prize] = feat.Steps[step];
    // Only the title is told in units: with a unit of 3600, a total of 36000 reads 10. The
    // progress below keeps the raw numbers.
    const std::string number = InGroups(total / feat.Unit, locale == "de" ? '.' : ',');
    const std::string id = feat.TierId(step + 1);
    const bool isReached = IsReached(world, feat, step);
    // A reached tier shows its total even when the count has fallen since, and an open one never
    // shows more than the total.
    Json tier{{"id", id}, {"title", fmt::format(fmt::runtime(feat.Task.In(locale)), number)}, {"taskId", id},
        {"isAnimated", prize.IsAnimated}, {"isPremium", false},
        {"progress", {{"current", isReached ? total : std::min(feat.Count(world, feat.What), total)}, {"total", total},
                         {"unit", feat.Unit > 1 ? "duration" : ""}}}};
    if (!feat.Story.English.empty()) {
        tier["description"] = feat.Story.In(locale);
    }
    if (!prize.Type.empty()) {
        tier.update({{"rewardType", prize.Type}, {"reward", prize.Name}});
    }
    if (isReached) {
        // The record is sure to exist, because IsReached has just found or added it.
        tier["unlockedTime"] = UnixTime(world.Achievements.Reached.at(id));
    }
    return tier;
}

/// The name of each season. The first had none yet.
Json SeasonOf(const World& world, int season) {
    constexpr const char* kNames[] = {"", "", "The Long Night", "Dust and Echo"};
    // The dates move along with the world's time: season 3 ends 19 days from now, and season 2
    // ended 90 - 19 = 71 days ago. The array of names limits the seasons to 3.
    Json told{{"season", season}, {"endDate", UnixTime(world.Now() + (season - 3) * 90 * 24h + 19 * 24h)}};
    if (*kNames[season] != 0) {
        told["seasonName"] = kNames[season];
    }
    return told;
}

Answer GetProgress(const Request&, World& world) {
    Json all = Json::array();
    for (const Feat& feat : Feats()) {
        Json told{{"id", feat.Id}, {"tiers", Json::array()}};
        for (std::size_t step = 0; step < feat.Steps.size(); ++step) {
            told["tiers"].push_back(TierOf(world, feat, step));
        }
        if (feat.Season != 0) {
            told.update(SeasonOf(world, feat.Season));
        }
        all.push_back(std::move(told));
    }
    return {200, all};
}

/// All tiers with a prize, or only those with a prize of one kind.
Answer GetAchievements(const Request& request, World& world) {
    const auto type = request.Parameters.find("type");
    Json answer = Json::object();
    for (const auto& [prize, list] :
        {std::pair("rewardTitle", "titles"), {"rewardAvatar", "avatars"}, {"rewardPlanetSkin", "planets"}}) {
        if (type != request.Parameters.end() && type->second != prize) {
            continue;
        }
        // The list is made before the search, so a kind without any tier is sent as an empty
        // array. A type that matches no kind leaves the whole answer an empty object.
        Json& tiers = answer[list] = Json::array();
        for (const Feat& feat : Feats()) {
            for (std::size_t step = 0; step < feat.Steps.size(); ++step) {
                if (feat.Steps[step].Gives.Type == prize) {
                    tiers.push_back(TierOf(world, feat, step));
                }
            }
        }
    }
    return {200, answer};
}

}  // namespace

std::int64_t ReachedTiers(const Seat& player) {
    std::int64_t reached = 0;
    for (const Feat& feat : Feats()) {
        for (std::size_t step = 0; step < feat.Steps.size(); ++step) {
            reached += IsReached(player, feat, step) ? 1 : 0;
        }
    }
    return reached;
}

std::optional<std::string> EarnedTitle(World& world, const std::string& id) {
    for (const Feat& feat : Feats()) {
        for (std::size_t step = 0; step < feat.Steps.size(); ++step) {
            // The id and the kind of prize are compared first, so that IsReached counts and
            // records only for the tier that was asked for. An unknown id, another kind of prize
            // or an open tier gives nothing.
            if (feat.TierId(step + 1) == id && feat.Steps[step].Gives.Type == "rewardTitle" &&
                IsReached(world, feat, step)) {
                return feat.Steps[step].Gives.Name;
            }
        }
    }
    return {};
}

bool IsAnimatedSkin(const std::string& name) {
    return std::ranges::any_of(Feats(), [&](const Feat& feat) {
        return std::ranges::any_of(
            feat.Steps, [&](const Feat::Step& step) { return step.Gives.Name == name && step.Gives.IsAnimated; });
    });
}

std::vector<Endpoint> AchievementEndpoints() {
    return {
        {"GET", "player/me/progress", GetProgress},
        {"GET", "player/me/achievements", GetAchievements},
    };
}

}  // namespace zorna::practice
