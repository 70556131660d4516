#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "practice/game/UnixTime.h"

namespace zorna::practice {

/// What one player has done and earned in the events.
struct EventState {
    /// The running events by their names on the wire.
    std::vector<std::string> Running{"RecurringRewardSystem", "moonChance"};
    Moment Begin = DeviceTime() - std::chrono::hours(50);
    Moment End = DeviceTime() + std::chrono::hours(118);
    /// The day whose tasks these are, and how many deeds were done before it.
    std::int64_t Day = 3;
    std::size_t DeedsBefore = 0;
    /// The tritium that was earned on the days before.
    std::int64_t Tritium = 900;
    /// The ids of tasks that are done although nothing here shows it.
    std::set<std::int64_t> Done{1};
    /// The reward that was chosen of each tier.
    std::map<std::int64_t, std::int64_t> Claimed;
    /// How many of a new player's seven days are claimed, and whether the next one can be.
    int OnboardingDays = 0;
    bool IsNextDayHere = true;
};

}  // namespace zorna::practice
