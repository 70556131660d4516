#include "introduction/records/StaticChapters.h"

#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const RecordTable& Wire<ImiTask>() {
    using T = ImiTask;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id, SkipNull()},
        {"title", &T::Title, SkipNull()},
        {"description", &T::Description, SkipNull()},
        {"rewards", &T::Rewards, SkipNull()},
        {"actions", &T::Actions, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<StaticPlayerIntroductionChapter>() {
    using T = StaticPlayerIntroductionChapter;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"name", &T::Name, OneLine()},
        {"rewards", &T::Rewards},
        {"tasks", &T::Tasks},
    });
    return table;
}

void PlaceActions(StaticPlayerIntroductionChapters& chapters) {
    for (StaticPlayerIntroductionChapter& chapter : chapters) {
        for (ImiTask& task : chapter.Tasks) {
            for (ImiAction& action : task.Actions) {
                action.ChapterId = chapter.Id;
                action.TaskId = task.Id;
            }
        }
    }
}

}  // namespace zorna
