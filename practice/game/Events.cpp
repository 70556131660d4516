#include "practice/game/Events.h"

#include <algorithm>
#include <ranges>

#include "practice/World.h"
#include "practice/game/Endpoints.h"

namespace zorna::practice {
namespace {

/// A task counts as done when so many commands to this place have come.
struct Task {
    std::int64_t Id;
    const char* Type;
    std::int64_t Tritium;
    std::int64_t Amount;
    const char* Deed;
};
constexpr Task kTasks[] = {
    {1, "Login", 20, 0, ""},
    {2, "SendIngameMessage", 20, 1, "/messages"},
    {3, "StartConstruction", 40, 0, "/buildLists"},
    {4, "SendFleet", 60, 0, "player/me/fleets"},
    {5, "BetOnAuctioneerItem", 80, 0, "mock/auctioneer/bid"},
    {6, "UsePhalanx", 120, 0, "/phalanx"},
};
constexpr std::int64_t kTiers[] = {250, 750, 1500, 2500, 4000, 6000};

bool IsDone(const Task& task, const World& world) {
    if (world.Events.Done.contains(task.Id)) {
        return true;
    }
    const auto count = std::ranges::count_if(world.Deeds | std::views::drop(world.Events.DeedsBefore),
        [&](const Deed& deed) { return task.Deed[0] != '\0' && deed.What.find(task.Deed) != std::string::npos; });
    return count >= std::max<std::int64_t>(task.Amount, 1);
}

std::int64_t TritiumOf(const World& world) {
    std::int64_t tritium = world.Events.Tritium;
    for (const Task& task : kTasks) {
        tritium += IsDone(task, world) ? task.Tritium : 0;
    }
    return tritium;
}

/// Begins a new day with new tasks. What the player has earned on the last one stays.
void BeginDay(World& world) {
    EventState& events = world.Events;
    const auto day = std::chrono::duration_cast<std::chrono::days>(world.Now() - events.Begin).count() + 1;
    if (day != events.Day) {
        events.Tritium = TritiumOf(world);
        events.Done = {1};
        events.DeedsBefore = world.Deeds.size();
        events.Day = day;
    }
}

void RequireEvent(World& world) {
    if (std::ranges::count(world.Events.Running, "RecurringRewardSystem") == 0 || world.Events.End <= world.Now()) {
        throw Refusal{403, {"FEATURE_DISABLED"}, {{"feature", "recurringRewards"}}};
    }
    BeginDay(world);
}

/// The rewards of all tiers, as they travel.
Json Rewards() {
    Json rewards = Json::array();
    const auto add = [&](std::int64_t tier, const char* type, Json what, bool isSpecial = false) {
        what.update({{"id", rewards.size() + 1}, {"tier", tier}, {"rewardType", type}, {"specialReward", isSpecial}});
        rewards.push_back(what);
    };
    for (std::int64_t tier = 1; tier <= std::ssize(kTiers); ++tier) {
        add(tier, "resources", {{"resources", {{{"resource", "metal"}, {"amount", 40000 * tier}}}}});
        add(tier, "technology", {{"technologyId", 207}, {"amount", 2 + tier}});
        if (tier % 2 == 0) {
            add(tier, "technology", {{"technologyId", 1}, {"level", 2}});
        } else {
            add(tier, "officer", {{"officerId", 2}, {"days", 3}});
        }
        add(tier, "item", {{"itemId", "metal-30"}, {"amount", 1}}, true);
    }
    return rewards;
}

/// The gifts of the first seven days.
const std::vector<Json>& Gifts() {
    static const std::vector<Json> gifts{
        {{"resources", {{{"resource", "metal"}, {"amount", 2500}}, {{"resource", "crystal"}, {"amount", 1500}}}}},
        {{"technologyId", 202}, {"amount", 2}},
        {{"technologyId", 210}, {"amount", 3}},
        {{"technologyId", 212}, {"amount", 5}},
        {{"officerId", 2}, {"days", 3}},
        {{"itemId", "metal-30"}, {"amount", 1}},
        {{"technologyId", 208}, {"amount", 1}},
    };
    return gifts;
}

void Give(World& world, const Json& reward) {
    Planet& planet = world.CurrentPlanet();
    for (const Json& each : reward.value("resources", Json::array())) {
        planet.Stock[each.at("resource")] += each.at("amount").get<double>();
    }
    if (reward.contains("technologyId")) {
        planet.Has[reward.at("technologyId")] += reward.value("amount", 0) + reward.value("level", 0);
    }
    if (reward.contains("itemId")) {
        world.Shop.Inventory[reward.at("itemId")] += reward.at("amount").get<std::int64_t>();
    }
    if (reward.contains("officerId")) {
        Employ(world, reward.at("officerId"), std::chrono::days(reward.at("days").get<int>()));
    }
}

Answer GetEvents(const Request&, World& world) {
    std::vector<std::string> running = world.Events.Running;
    if (world.Events.End <= world.Now()) {
        std::erase(running, "RecurringRewardSystem");
    }
    return {200, running};
}

Answer GetDefinition(const Request&, World& world) {
    RequireEvent(world);
    Json tasks = Json::array();
    for (const Task& task : kTasks) {
        tasks.push_back({{"id", task.Id}, {"type", task.Type}, {"tritium", task.Tritium}, {"amount", task.Amount}});
    }
    Json tiers = Json::array();
    for (const std::int64_t needed : kTiers) {
        tiers.push_back({{"id", tiers.size() + 1}, {"tritiumAmount", needed}});
    }
    return {200, {{"startTime", UnixTime(world.Events.Begin)}, {"endTime", UnixTime(world.Events.End)},
                     {"currentDay", world.Events.Day}, {"totalDays", 7}, {"dailyTritiumLimit", 340}, {"tasks", tasks},
                     {"rewards", Rewards()}, {"tiers", tiers}}};
}

Answer GetProgress(const Request&, World& world) {
    RequireEvent(world);
    const std::int64_t tritium = TritiumOf(world);
    Json tasks = Json::array();
    for (const Task& task : kTasks) {
        tasks.push_back({{"id", task.Id}, {"status", IsDone(task, world) ? "done" : "active"}});
    }
    Json finished = Json::array();
    for (const auto& [tier, reward] : world.Events.Claimed) {
        finished.push_back({{"id", tier}, {"claimedReward", reward}, {"specialClaimed", false}});
    }
    const auto reached = std::ranges::count_if(kTiers, [&](std::int64_t needed) { return needed <= tritium; });
    // A tier is finished as soon as it is reached, even if the player has not chosen its reward yet.
    if (reached > 0 && !world.Events.Claimed.contains(1)) {
        finished.push_back({{"id", 1}, {"specialClaimed", false}});
    }
    return {
        200, {{"currentTritium", tritium}, {"currentTier", reached}, {"tasks", tasks}, {"finishedTiers", finished}}};
}

Answer PostClaim(const Request& request, World& world) {
    RequireEvent(world);
    const auto tier = std::stoll(request.Captures[0]);
    const auto reward = std::stoll(request.Captures[1]);
    const Json rewards = Rewards();
    const auto chosen = std::ranges::find_if(rewards, [&](const Json& each) {
        return each.at("id") == reward && each.at("tier") == tier && !each.at("specialReward");
    });
    if (chosen == rewards.end() || kTiers[tier - 1] > TritiumOf(world)) {
        throw Refusal{409, {"REWARD_NOT_CLAIMABLE"}};
    }
    if (!world.Events.Claimed.emplace(tier, reward).second) {
        throw Refusal{409, {"REWARD_ALREADY_CLAIMED"}};
    }
    Give(world, *chosen);
    return {204};
}

Answer PostBid(const Request&, World& world) {
    RequireEvent(world);
    return {204};
}

Json DaysOf(const EventState& events) {
    Json days = Json::array();
    for (int day = 0; day < std::ssize(Gifts()); ++day) {
        const bool isNext = day == events.OnboardingDays && events.IsNextDayHere;
        days.push_back({{"id", 1 << day}, {"state", day < events.OnboardingDays ? "done"
                                                    : isNext                    ? "claimable"
                                                                                : "not-done"}});
    }
    return days;
}

Answer GetDays(const Request&, World& world) { return {200, DaysOf(world.Events)}; }

Answer PostDay(const Request& request, World& world) {
    EventState& events = world.Events;
    const auto day = std::stoll(request.Captures[0]);
    if (day < 1 << events.OnboardingDays) {
        throw Refusal{409, {"REWARD_ALREADY_CLAIMED"}};
    }
    if (day != 1 << events.OnboardingDays || !events.IsNextDayHere) {
        throw Refusal{409, {"REWARD_NOT_CLAIMABLE"}};
    }
    Give(world, Gifts().at(static_cast<std::size_t>(events.OnboardingDays)));
    ++events.OnboardingDays;
    events.IsNextDayHere = false;
    return {201, DaysOf(events)};
}

}  // namespace

std::vector<Endpoint> EventEndpoints() {
    return {
        {"GET", "events", GetEvents},
        {"GET", "events/recurringRewards", GetDefinition},
        {"GET", "player/me/rewards/recurring", GetProgress},
        {"POST", "player/me/rewards/recurring/tier/{}/reward/{}/claim", PostClaim},
        {"POST", "player/me/rewards/recurring/mock/auctioneer/bid", PostBid},
        {"GET", "player/me/rewards/onboarding", GetDays},
        {"POST", "player/me/rewards/onboarding/{}/claim", PostDay},
    };
}

}  // namespace zorna::practice
