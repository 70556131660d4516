#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/results/Report.h"
#include "introduction/records/StaticChapters.h"
#include "introduction/records/TaskCompletionStateType.h"

namespace zorna {

struct Chapter {
    std::int64_t Id = 0;
    TaskCompletionStateType StateType = TaskCompletionStateType::NotDone;
    /// How many of the chapter's tasks have a reward that waits.
    std::int64_t TasksClaimable = 0;
    /// One of the chapter's actions is tracked.
    bool IsTracked = false;

    bool operator==(const Chapter&) const = default;
};
template <>
const RecordTable& Wire<Chapter>();
using Chapters = std::vector<Chapter>;

struct TaskTrackingAction {
    std::int64_t Id = 0;
    TaskCompletionStateType Type = TaskCompletionStateType::NotDone;
    /// What the action asks for; none when the server's static data do not have it.
    std::shared_ptr<const ImiAction> StaticData;
    bool operator==(const TaskTrackingAction& other) const { return Id == other.Id && Type == other.Type; }
};
template <>
const RecordTable& Wire<TaskTrackingAction>();

struct ChapterTask {
    std::int64_t Id = 0;
    /// The state that the server sends. What counts is `StateType`.
    TaskCompletionStateType State = TaskCompletionStateType::NotDone;
    std::vector<TaskTrackingAction> Actions;
    std::int64_t ChapterId = 0;
    std::shared_ptr<const ImiTask> StaticData;

    /// A task is tracked as long as any of its actions is.
    TaskCompletionStateType StateType() const;
    std::int64_t Total() const { return static_cast<std::int64_t>(Actions.size()); }
    std::int64_t Done() const;
    bool HasTrackedAction() const { return Find(TaskCompletionStateType::Tracked) != nullptr; }
    /// There is something left to do. The server may call a task tracked while none of its actions is.
    bool IsGuidable() const;
    /// The first action in that state; none when there is none.
    const TaskTrackingAction* Find(TaskCompletionStateType state) const;

    bool operator==(const ChapterTask& other) const {
        return Id == other.Id && StateType() == other.StateType() && Actions == other.Actions;
    }
};
template <>
const RecordTable& Wire<ChapterTask>();

/// How far the player is with the tasks of one chapter.
struct ChapterTasks {
    std::int64_t ChapterId = 0;
    std::vector<ChapterTask> Tasks;
    std::shared_ptr<const StaticPlayerIntroductionChapter> StaticData;

    /// Finds what the server tells everybody about the chapter, its tasks and their actions.
    void Link(std::int64_t chapterId, const std::shared_ptr<const StaticPlayerIntroductionChapters>& known);
    bool operator==(const ChapterTasks& other) const { return ChapterId == other.ChapterId && Tasks == other.Tasks; }
};

namespace ImmersivePlayerIntroduction {

enum class GameplayErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    RewardsAlreadyClaimed,
    NoClaimableRewards,
    TaskNotFinished,
};

}  // namespace ImmersivePlayerIntroduction

template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::GameplayErrorType>();

namespace ImmersivePlayerIntroduction {

/// 409 of a claim
struct GameplayError : EnumError<GameplayErrorType> {};

}  // namespace ImmersivePlayerIntroduction

using GetPlayerIntroductionChaptersResponse = Report<Chapters, General::Error>;
using GetPlayerIntroductionChapterTasksResponse = Report<ChapterTasks, General::Error>;
using ClaimRewardsResponse = Report<Success, ImmersivePlayerIntroduction::GameplayError, General::Error>;

}  // namespace zorna
