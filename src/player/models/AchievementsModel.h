#pragma once

#include "core/streams/ReactiveProperty.h"
#include "core/values/Coordinate.h"
#include "core/values/RemoteImageData.h"
#include "player/models/Achievement.h"

namespace zorna {

namespace Achievements {

/// One of the player's planets or moons that wears a skin won by an achievement.
struct Planet {
    std::int64_t SpaceObjectId = 0;
    zorna::Coordinate Coordinate;
    RemoteImageData Image;
    bool operator==(const Planet&) const = default;
};

}  // namespace Achievements

/// What the player has achieved and could achieve. Each part is none until the server has told it.
class AchievementsModel final {
public:
    using Tasks = ReactiveProperty<std::optional<std::vector<Achievements::Task>>>;

    ReactiveProperty<std::optional<std::vector<Achievements::Achievement>>> Progresses;
    /// The tasks that give something, in three lists by what that is.
    Tasks Avatars;
    Tasks Planets;
    Tasks Titles;
    ReactiveProperty<std::vector<Achievements::Planet>> PlanetsWithAchievementSkin;

    Tasks& TasksFor(AchievementRewardType type);
    /// The task with this id; none when the server has not told of it. The answers are of different times: what one of
    /// them tells as achieved stays achieved.
    const Achievements::Task* FindTask(const std::string& taskId) const;
    std::vector<Achievements::Task> UnlockedTitles() const;
};

}  // namespace zorna
