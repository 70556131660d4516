#include "introduction/records/Chapters.h"

#include <algorithm>

#include "api/responses/CommonErrors.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

/// The part of a shared record that has this id; it lives as long as the whole.
template <class Part, class Whole>
std::shared_ptr<const Part> FindPart(
    const std::shared_ptr<const Whole>& whole, const std::vector<Part>* parts, std::int64_t id) {
    if (parts == nullptr) {
        return nullptr;
    }
    const auto found = std::ranges::find(*parts, id, &Part::Id);
    return found != parts->end() ? std::shared_ptr<const Part>(whole, &*found) : nullptr;
}

}  // namespace

template <>
const EnumTable& TableOf<TaskCompletionStateType>() {
    using enum TaskCompletionStateType;
    static const EnumTable table(Unknown,
        {{NotDone, "NotDone", {.wire = "not-done"}}, {Claimable, "Claimable", {.wire = "claimable"}},
            {Tracked, "Tracked", {.wire = "tracked"}}, {Done, "Done", {.wire = "done"}}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::GameplayErrorType>() {
    using enum ImmersivePlayerIntroduction::GameplayErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {RewardsAlreadyClaimed, "RewardsAlreadyClaimed"},
            {NoClaimableRewards, "NoClaimableRewards"},
            {TaskNotFinished, "TaskNotFinished"},
        });
    return table;
}

template <>
const RecordTable& Wire<Chapter>() {
    static const RecordTable table = TableFor<Chapter>({
        {"id", &Chapter::Id},
        {"state", &Chapter::StateType},
        {"tasksClaimable", &Chapter::TasksClaimable},
        {"actionTracked", &Chapter::IsTracked},
    });
    return table;
}

template <>
const RecordTable& Wire<TaskTrackingAction>() {
    static const RecordTable table = TableFor<TaskTrackingAction>({
        {"id", &TaskTrackingAction::Id},
        {"state", &TaskTrackingAction::Type},
    });
    return table;
}

template <>
const RecordTable& Wire<ChapterTask>() {
    static const RecordTable table = TableFor<ChapterTask>({
        {"id", &ChapterTask::Id},
        {"state", &ChapterTask::State},
        {"actions", &ChapterTask::Actions},
    });
    return table;
}

TaskCompletionStateType ChapterTask::StateType() const {
    return HasTrackedAction() ? TaskCompletionStateType::Tracked : State;
}

std::int64_t ChapterTask::Done() const {
    return std::ranges::count(Actions, TaskCompletionStateType::Done, &TaskTrackingAction::Type);
}

bool ChapterTask::IsGuidable() const {
    const TaskCompletionStateType state = StateType();
    return Find(TaskCompletionStateType::NotDone) != nullptr &&
           (state == TaskCompletionStateType::NotDone || state == TaskCompletionStateType::Tracked);
}

const TaskTrackingAction* ChapterTask::Find(TaskCompletionStateType state) const {
    const auto found = std::ranges::find(Actions, state, &TaskTrackingAction::Type);
    return found != Actions.end() ? &*found : nullptr;
}

void ChapterTasks::Link(std::int64_t chapterId, const std::shared_ptr<const StaticPlayerIntroductionChapters>& known) {
    ChapterId = chapterId;
    StaticData = FindPart(known, known.get(), chapterId);
    for (ChapterTask& task : Tasks) {
        task.ChapterId = chapterId;
        task.StaticData = FindPart(StaticData, StaticData ? &StaticData->Tasks : nullptr, task.Id);
        for (TaskTrackingAction& action : task.Actions) {
            action.StaticData =
                FindPart(task.StaticData, task.StaticData ? &task.StaticData->Actions : nullptr, action.Id);
        }
    }
}

}  // namespace zorna
