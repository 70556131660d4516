#include "practice/game/introduction/Progress.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/planets/Economy.h"

namespace zorna::practice {
namespace {

bool IsDone(const World& world, const ChapterAction& action) {
    return world.Introduction.IsOver || world.Introduction.DoneActions.contains(action.Id);
}

/// The level of a technology, with what the planet has ordered. The player's research counts only when it is there, as
/// what needs it cannot be built before.
std::int64_t OrderedLevel(const World& world, const Planet& planet, int technology) {
    std::int64_t level = world.Planets.Level(planet, technology);
    const auto count = [&](const Queue& queue) {
        for (const Order& order : queue) {
            if (order.Technology == technology && order.Mode == "Upgrade") {
                level = std::max(level, order.Work.Amount);
            }
        }
    };
    for (const auto& [name, queue] : planet.Queues) {
        count(queue);
    }
    return level;
}

/// Whether an action can count now: what the player has at the beginning is no merit of his.
bool IsItsTurn(const World& world, const ChapterAction& action) {
    bool areDone = true;
    ForEachAction([&](const ChapterAction& other) { areDone &= other.Id >= action.Id || IsDone(world, other); });
    return areDone || world.Introduction.Tracked == action.Id;
}

bool IsThere(const World& world, const ChapterAction& action) {
    const Planet& planet = world.CurrentPlanet();
    if (action.Type == "build_technology" && action.Details.contains("level")) {
        return OrderedLevel(world, planet, action.Details.at("technologyId")) >= action.Details.at("level");
    }
    if (action.Type == "reach_resource_amount") {
        return IsItsTurn(world, action) && std::ranges::all_of(action.Details.at("resources"), [&](const Json& wanted) {
            return AmountOf(world, planet, wanted.at("resource")) >= wanted.at("amount").get<double>();
        });
    }
    if (action.Type == "unlock_lifeform_research_slot") {
        constexpr int kResearchCentre = 103;
        return planet.Lifeform && OrderedLevel(world, planet, 10000 + 1000 * planet.Lifeform + kResearchCentre) > 0;
    }
    return false;
}

}  // namespace

std::string StateOf(const World& world, const ChapterAction& action) {
    return IsDone(world, action) ? "done" : world.Introduction.Tracked == action.Id ? "tracked" : "not-done";
}

std::string StateOf(const World& world, const ChapterTask& task) {
    const auto isDone = [&](const ChapterAction& action) { return IsDone(world, action); };
    return world.Introduction.IsOver || world.Introduction.ClaimedTasks.contains(task.Id) ? "done"
           : std::ranges::all_of(task.Actions, isDone)                                    ? "claimable"
           // A task that the player has begun stays tracked, whatever he is led to.
           : std::ranges::any_of(task.Actions, isDone)
               ? "tracked"
               : "not-done";
}

std::string StateOf(const World& world, const Chapter& chapter) {
    const auto isDone = [&](const ChapterTask& task) { return StateOf(world, task) == "done"; };
    return world.Introduction.IsOver || world.Introduction.ClaimedChapters.contains(chapter.Id) ? "done"
           : std::ranges::all_of(chapter.Tasks, isDone)
               ? "claimable"
               : "not-done";
}

void LookAround(World& world) {
    ForEachAction([&](const ChapterAction& action) {
        if (!IsDone(world, action) && IsThere(world, action)) {
            Finish(world, action);
        }
    });
}

void Finish(World& world, const ChapterAction& action) {
    IntroductionState& state = world.Introduction;
    state.DoneActions.insert(action.Id);
    if (state.Tracked != action.Id) {
        return;
    }
    state.Tracked = 0;
    ForEachAction([&](const ChapterAction& next) {
        if (state.Tracked == 0 && next.Id > action.Id && !IsDone(world, next)) {
            state.Tracked = next.Id;
        }
    });
}

}  // namespace zorna::practice
