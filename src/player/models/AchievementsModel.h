#pragma once

#include "core/streams/ReactiveProperty.h"
#include "player/models/Achievement.h"
#include "player/models/IAchievementsModel.h"

namespace zorna {

/// What the player has achieved and could achieve. Each part is none until the server has told it.
class AchievementsModel final : public IAchievementsModel {
public:
    using Tasks = ReactiveProperty<std::optional<std::vector<Achievements::Task>>>;

    ReactiveProperty<std::optional<std::vector<Achievements::Achievement>>> Progresses;
    /// The tasks that give something, by what they give.
    Tasks Avatars;
    Tasks Planets;
    Tasks Titles;
    ReactiveProperty<std::vector<Achievements::Planet>> PlanetsWithAchievementSkin;

    void SetPlanetsWithAchievementSkin(std::vector<Achievements::Planet> planets) override {
        PlanetsWithAchievementSkin = std::move(planets);
    }
    Tasks& TasksFor(AchievementRewardType type);
    /// None for what the server has not told of. Its answers are of different times: what one of them tells as achieved
    /// stays so.
    const Achievements::Task* FindTask(const std::string& taskId) const;
    std::vector<Achievements::Task> UnlockedTitles() const;
};

}  // namespace zorna
