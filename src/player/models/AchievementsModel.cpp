#include "player/models/AchievementsModel.h"

#include <algorithm>

namespace zorna {

using Achievements::Achievement;
using Achievements::Task;

AchievementsModel::Tasks& AchievementsModel::TasksFor(AchievementRewardType type) {
    return type == AchievementRewardType::Avatar ? Avatars : type == AchievementRewardType::Planet ? Planets : Titles;
}

const Task* AchievementsModel::FindTask(const std::string& taskId) const {
    const auto findIn = [&](const std::vector<Task>& tasks) {
        const auto found = std::ranges::find(tasks, taskId, &Task::Id);
        return found != tasks.end() ? &*found : nullptr;
    };
    if (const auto& progresses = Progresses.Value()) {
        for (const Achievement& achievement : *progresses) {
            if (const Task* task = findIn(achievement.Tasks)) {
                return task;
            }
        }
    }
    for (const Tasks* tasks : {&Titles, &Avatars, &Planets}) {
        const Task* task = tasks->Value() ? findIn(*tasks->Value()) : nullptr;
        if (task != nullptr) {
            return task;
        }
    }
    return nullptr;
}

std::vector<Task> AchievementsModel::UnlockedTitles() const {
    std::vector<Task> titles = Titles->value_or(std::vector<Task>());
    std::erase_if(titles, [](const Task& task) { return task.Type != AchievementType::Title || !task.IsUnlocked; });
    return titles;
}

}  // namespace zorna
