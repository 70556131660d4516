#include "practice/game/Events.h"

#include <algorithm>
#include <array>
#include <utility>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

bool IsNewLevel(const Json& order) {
    return order.at("type").get<std::string>().ends_with("building") && order.value("action", "") != "demolish";
}
bool IsFleet(const Json& flight) { return !flight.contains("missileAmount"); }

/// A task is done as soon as the player has posted something to a place that ends so. He comes aboard with whatever he
/// does first on a day.
struct Task {
    std::int64_t Id;
    const char* Type;
    std::int64_t Tritium;
    std::string_view Place;
    bool (*IsMeant)(const Json&) = nullptr;
};
constexpr Task kTasks[] = {
    {1, "Login", 20, ""},
    {2, "SendIngameMessage", 20, "/messages"},
    {3, "BetOnAuctioneerItem", 40, "/auctioneer/bid"},
    {4, "UsePhalanx", 60, "/phalanx"},
    {5, "StartConstruction", 80, "/buildLists", IsNewLevel},
    {6, "SendFleet", 120, "player/me/fleets", IsFleet},
};
/// Five days bring the last one also to a newcomer, who has no phalanx yet.
constexpr std::int64_t kTiers[] = {100, 250, 500, 750, 1000, 1300};

bool HasAllOfficers(const World& world) {
    return std::ranges::all_of(std::array{kCommander, kAdmiral, kEngineer, kGeologist, kTechnocrat},
        [&](int officer) { return world.Planets.HasOfficer(officer); });
}

/// What a task of today has brought, or would bring now: a fifth more for who has all officers.
std::int64_t TritiumOf(const Task& task, const World& world) {
    const auto done = world.Events.Done.find(task.Id);
    return done != world.Events.Done.end() ? done->second : task.Tritium * (HasAllOfficers(world) ? 6 : 5) / 5;
}

void Finish(World& world, const Task& task) {
    const std::int64_t tritium = TritiumOf(task, world);
    if (world.Events.Done.emplace(task.Id, tritium).second) {
        world.Events.Tritium += tritium;
    }
}

bool IsRunning(const World& world) {
    return std::ranges::count(world.Events.Running, "RecurringRewardSystem") > 0 && world.Events.End > world.Now();
}

/// Begins a new day with new tasks.
void BeginDay(World& world) {
    EventState& events = world.Events;
    const auto day = std::chrono::duration_cast<std::chrono::days>(world.Now() - events.Begin).count() + 1;
    if (day != std::exchange(events.Day, day)) {
        events.Done.clear();
        Finish(world, kTasks[0]);
    }
}

void RequireEvent(World& world) {
    if (!IsRunning(world)) {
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
        {{"technologyId", 208}, {"amount", 1}},
        {{"itemId", "metal-30"}, {"amount", 1}},
    };
    return gifts;
}

void Give(World& world, const Json& reward) {
    Planet& planet = world.CurrentPlanet();
    for (const Json& each : reward.value("resources", Json::array())) {
        planet.Stock[each.at("resource")] += each.at("amount").get<double>();
    }
    if (reward.contains("technologyId")) {
        const int technology = reward.at("technologyId");
        const int levels = reward.value("level", 0);
        if (levels > 0 && planet.Record.at("type") == "moon") {
            throw Refusal{409, {"TECHNOLOGY_NOT_BUILDABLE"}};
        }
        Give(world, planet, technology, reward.value("amount", 0) + levels);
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
    if (!IsRunning(world)) {
        std::erase(running, "RecurringRewardSystem");
    }
    return {200, running};
}

Answer GetDefinition(const Request&, World& world) {
    RequireEvent(world);
    Json tasks = Json::array();
    std::int64_t limit = 0;
    for (const Task& task : kTasks) {
        const std::int64_t tritium = TritiumOf(task, world);
        tasks.push_back({{"id", task.Id}, {"type", task.Type}, {"tritium", tritium}, {"amount", 0}});
        limit += tritium;
    }
    Json tiers = Json::array();
    for (const std::int64_t needed : kTiers) {
        tiers.push_back({{"id", tiers.size() + 1}, {"tritiumAmount", needed}});
    }
    return {200, {{"startTime", UnixTime(world.Events.Begin)}, {"endTime", UnixTime(world.Events.End)},
                     {"currentDay", world.Events.Day}, {"totalDays", 7}, {"dailyTritiumLimit", limit}, {"tasks", tasks},
                     {"rewards", Rewards()}, {"tiers", tiers}}};
}

Answer GetProgress(const Request&, World& world) {
    RequireEvent(world);
    const EventState& events = world.Events;
    Json tasks = Json::array();
    for (const Task& task : kTasks) {
        tasks.push_back({{"id", task.Id}, {"status", events.Done.contains(task.Id) ? "done" : "active"}});
    }
    // A tier is finished as soon as it is reached, even if the player has not chosen its reward yet.
    Json finished = Json::array();
    for (std::int64_t tier = 1; tier <= std::ssize(kTiers) && kTiers[tier - 1] <= events.Tritium; ++tier) {
        finished.push_back({{"id", tier}, {"specialClaimed", events.Extras.contains(tier)}});
        if (const auto claimed = events.Claimed.find(tier); claimed != events.Claimed.end()) {
            finished.back()["claimedReward"] = claimed->second;
        }
    }
    return {200, {{"currentTritium", events.Tritium}, {"currentTier", finished.size()}, {"tasks", tasks},
                     {"finishedTiers", finished}}};
}

Answer PostClaim(const Request& request, World& world) {
    RequireEvent(world);
    const auto tier = std::stoll(request.Captures[0]);
    const auto reward = std::stoll(request.Captures[1]);
    const Json rewards = Rewards();
    const auto chosen = std::ranges::find_if(rewards, [&](const Json& each) {
        return each.at("id") == reward && each.at("tier") == tier && !each.at("specialReward");
    });
    if (chosen == rewards.end() || kTiers[tier - 1] > world.Events.Tritium) {
        throw Refusal{409, {"REWARD_NOT_CLAIMABLE"}};
    }
    if (world.Events.Claimed.contains(tier)) {
        throw Refusal{409, {"REWARD_ALREADY_CLAIMED"}};
    }
    Give(world, *chosen);
    world.Events.Claimed.emplace(tier, reward);
    return {204};
}

/// The extras of the tiers that the player has claimed come as soon as he has all officers.
void GiveExtras(World& world) {
    if (!HasAllOfficers(world)) {
        return;
    }
    for (const Json& each : Rewards()) {
        const std::int64_t tier = each.at("tier");
        if (each.at("specialReward") && world.Events.Claimed.contains(tier) &&
            world.Events.Extras.insert(tier).second) {
            Give(world, each);
        }
    }
}

Answer PostBid(const Request&, World& world) {
    RequireEvent(world);
    return {204};
}

Json DaysOf(const World& world) {
    const EventState& events = world.Events;
    Json days = Json::array();
    for (int day = 0; day < std::ssize(Gifts()); ++day) {
        const bool isNext = day == events.OnboardingDays && events.NextGift <= world.Now();
        days.push_back({{"id", 1 << day}, {"state", day < events.OnboardingDays ? "done"
                                                    : isNext                    ? "claimable"
                                                                                : "not-done"}});
    }
    return days;
}

Answer GetDays(const Request&, World& world) { return {200, DaysOf(world)}; }

Answer PostDay(const Request& request, World& world) {
    EventState& events = world.Events;
    const auto day = std::stoll(request.Captures[0]);
    if (day < 1 << events.OnboardingDays) {
        throw Refusal{409, {"REWARD_ALREADY_CLAIMED"}};
    }
    if (day != 1 << events.OnboardingDays || events.NextGift > world.Now()) {
        throw Refusal{409, {"REWARD_NOT_CLAIMABLE"}};
    }
    Give(world, Gifts().at(static_cast<std::size_t>(events.OnboardingDays)));
    ++events.OnboardingDays;
    events.NextGift = std::chrono::floor<std::chrono::days>(world.Now()) + std::chrono::days(1);
    return {201, DaysOf(world)};
}

}  // namespace

void NoticeTask(World& world, const Request& request) {
    if (!IsRunning(world)) {
        return;
    }
    BeginDay(world);
    for (const Task& task : kTasks) {
        if (request.Method == "POST" && !task.Place.empty() && request.Path.ends_with(task.Place) &&
            (task.IsMeant == nullptr || task.IsMeant(request.Content()))) {
            Finish(world, task);
        }
    }
    GiveExtras(world);
}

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
