#pragma once

#include "account/records/GameSettings.h"
#include "core/streams/ReactiveProperty.h"
#include "introduction/records/Chapters.h"

namespace zorna {

class StaticSettingsModel;

/// How far the player is with the introduction, and how much he wants to be guided.
class TutorialModel final {
public:
    explicit TutorialModel(const StaticSettingsModel& settings);

    /// What the server tells everybody; nothing before that.
    const ReactiveProperty<std::shared_ptr<const StaticPlayerIntroductionChapters>>& StaticChapters() const {
        return m_staticChapters;
    }
    void SetStaticChapters(StaticPlayerIntroductionChapters chapters);

    // What the server has answered last; nothing before that
    ReactiveProperty<std::optional<GetPlayerIntroductionChaptersResponse>> ChaptersResponse;
    ReactiveProperty<std::optional<GetPlayerIntroductionChapterTasksResponse>> ActiveChapterTasksResponse;

    // The chapters that follow from these answers. A failure leaves what was known.
    const ReactiveProperty<std::optional<zorna::Chapters>>& Chapters() const { return m_chapters; }
    const ReactiveProperty<std::optional<ChapterTasks>>& ActiveChapterTasks() const { return m_activeChapterTasks; }
    /// How many tasks of all chapters have a reward that waits.
    const ReactiveProperty<std::int64_t>& ClaimableTasksCount() const { return m_claimableTasksCount; }
    /// The action that the player is led to.
    const ReactiveProperty<std::optional<TaskTrackingAction>>& TrackedChapterAction() const {
        return m_trackedChapterAction;
    }
    TaskCompletionStateType StateOf(std::int64_t chapterId) const;

    ReactiveProperty<zorna::ExperienceLevel> ExperienceLevel{zorna::ExperienceLevel::Unknown};
    ReactiveProperty<bool> IsHighlightActive{true};

private:
    void Count(bool isSupported);
    void FindTrackedAction(bool isSupported);

    ReactiveProperty<std::shared_ptr<const StaticPlayerIntroductionChapters>> m_staticChapters;
    ReactiveProperty<std::optional<zorna::Chapters>> m_chapters;
    ReactiveProperty<std::optional<ChapterTasks>> m_activeChapterTasks;
    ReactiveProperty<std::int64_t> m_claimableTasksCount;
    ReactiveProperty<std::optional<TaskTrackingAction>> m_trackedChapterAction;
    Lifetime m_lifetime;
};

}  // namespace zorna
