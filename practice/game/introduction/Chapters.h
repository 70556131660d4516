#pragma once

#include <vector>

#include "practice/endpoints/Answer.h"
#include "practice/game/staticdata/Text.h"

namespace zorna::practice {

struct ChapterAction {
    int Id = 0;
    std::string Type;
    Text Name;
    Json Details = Json::object();  ///< as they travel: "technologyId", "level", "missionId" ...
};

struct ChapterTask {
    int Id = 0;
    Text Title;
    Text Description;
    std::vector<Json> Rewards;
    std::vector<ChapterAction> Actions;
};

struct Chapter {
    int Id = 0;
    Text Name;
    std::vector<Json> Rewards;
    std::vector<ChapterTask> Tasks;
};

/// The introduction, in its order. It asks at least once for each kind of action.
const std::vector<Chapter>& Chapters();

template <class F>
void ForEachAction(F visit) {
    for (const Chapter& chapter : Chapters()) {
        for (const ChapterTask& task : chapter.Tasks) {
            for (const ChapterAction& action : task.Actions) {
                visit(action);
            }
        }
    }
}

}  // namespace zorna::practice
