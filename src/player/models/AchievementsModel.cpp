#include "player/models/AchievementsModel.h"

#include <algorithm>

namespace zorna {

using Achievements::Achievement;

AchievementsModel::Tasks& AchievementsModel::TasksFor(AchievementRewardType type) {
    return type == AchievementRewardType::Avatar ? Avatars : type == AchievementRewardType::Planet ? Planets : Titles;
}

const Achievements::Task* AchievementsModel::FindTask(const std::string& taskId) const {
    const Achievements::Task* found = nullptr;
    const auto lookIn = [&](const std::vector<Achievements::Task>& tasks) {
        const auto task = std::ranges::find(tasks, taskId, &Achievements::Task::Id);
        if (task != tasks.end() && (found == nullptr || (task->IsUnlocked && !found->IsUnlocked))) {
            found = &*task;
        }
    };
    if (const auto& progresses = Progresses.Value()) {
        for (const Achievement& achievement : *progresses) {
            lookIn(achievement.Tasks);
        }
    }
    for (const Tasks* tasks : {&Titles, &Avatars, &Planets}) {
        if (tasks->Value()) {
            lookIn(*tasks->Value());
        }
    }
    return found;
}

std::vector<Achievements::Task> AchievementsModel::UnlockedTitles() const {
    std::vector<Achievements::Task> titles = Titles->value_or(std::vector<Achievements::Task>());
    std::erase_if(
        titles, [](const Achievements::Task& task) { return task.Type != AchievementType::Title || !task.IsUnlocked; });
    return titles;
}

}  // namespace zorna
