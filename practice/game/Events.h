#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "practice/game/UnixTime.h"

namespace zorna::practice {

struct Request;
struct World;

/// What one player has done and earned in the events.
struct EventState {
    /// The running events by their names on the wire.
    std::vector<std::string> Running{"RecurringRewardSystem", "moonChance"};
    Moment Begin = DeviceTime() - std::chrono::hours(50);
    Moment End = DeviceTime() + std::chrono::hours(118);
    /// The day whose tasks these are.
    std::int64_t Day = 0;
    /// What the tasks that the player has done on this day have brought, by their ids.
    std::map<std::int64_t, std::int64_t> Done;
    /// All that he has earned until now.
    std::int64_t Tritium = 460;
    /// The reward that was chosen of each tier, and the tiers whose extras were given, too.
    std::map<std::int64_t, std::int64_t> Claimed;
    std::set<std::int64_t> Extras;
    /// How many of a new player's seven gifts are claimed, and when the next one comes.
    int OnboardingDays = 0;
    Moment NextGift{};
};

/// Looks whether the request that a player has just made is one of the day's tasks, and whether he has earned more.
void NoticeTask(World& world, const Request& request);

}  // namespace zorna::practice
