#include "player/models/AchievementsModel.h"

#include <algorithm>

namespace zorna {

using Achievements::Achievement;
using Achievements::Task;

AchievementsModel::Tasks& AchievementsModel::TasksFor(AchievementRewardType type) {
    return type == AchievementRewardType::Avatar ? Avatars : type == AchievementRewardType::Planet ? Planets : Titles;
}

const Task* AchievementsModel::FindTask(const std::string& taskId) const {
    const Task* found = nullptr;
    const auto lookIn = [&](const std::vector<Task>& tasks) {
        const auto task = std::ranges::find(tasks, taskId, &Task::Id);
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

std::vector<Task> AchievementsModel::UnlockedTitles() const {
    std::vector<Task> titles = Titles->value_or(std::vector<Task>());
    std::erase_if(titles, [](const Task& task) { return task.Type != AchievementType::Title || !task.IsUnlocked; });
    return titles;
}

}  // namespace zorna
