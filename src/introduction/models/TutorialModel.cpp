#include "introduction/models/TutorialModel.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "core/results/ResultStreams.h"
#include "core/streams/Combine.h"

namespace zorna {

TutorialModel::TutorialModel(const StaticSettingsModel& settings) {
    ChaptersResponse.Subscribe([this](const auto& response) { KeepKnown(response, m_chapters); }).AddTo(m_lifetime);
    ActiveChapterTasksResponse.Subscribe([this](const auto& response) { KeepKnown(response, m_activeChapterTasks); })
        .AddTo(m_lifetime);
    const auto& isSupported = settings.IsTutorialSupported();
    WhenAny(isSupported, m_chapters)
        .Subscribe([this, &isSupported](Unit) { Count(isSupported.Value()); })
        .AddTo(m_lifetime);
    WhenAny(isSupported, m_activeChapterTasks)
        .Subscribe([this, &isSupported](Unit) { FindTrackedAction(isSupported.Value()); })
        .AddTo(m_lifetime);
}

void TutorialModel::SetStaticChapters(StaticPlayerIntroductionChapters chapters) {
    PlaceActions(chapters);
    m_staticChapters = std::make_shared<const StaticPlayerIntroductionChapters>(std::move(chapters));
}

TaskCompletionStateType TutorialModel::StateOf(std::int64_t chapterId) const {
    if (const auto& chapters = m_chapters.Value()) {
        const auto chapter = std::ranges::find(*chapters, chapterId, &Chapter::Id);
        return chapter != chapters->end() ? chapter->StateType : TaskCompletionStateType::Unknown;
    }
    return TaskCompletionStateType::Unknown;
}

void TutorialModel::Count(bool isSupported) {
    std::int64_t count = 0;
    if (const auto& chapters = m_chapters.Value(); isSupported && chapters) {
        for (const Chapter& chapter : *chapters) {
            count += chapter.TasksClaimable;
        }
    }
    m_claimableTasksCount = count;
}

void TutorialModel::FindTrackedAction(bool isSupported) {
    std::optional<TaskTrackingAction> tracked;
    if (const auto& tasks = m_activeChapterTasks.Value(); isSupported && tasks) {
        for (const ChapterTask& task : tasks->Tasks) {
            if (const auto* action = task.Find(TaskCompletionStateType::Tracked)) {
                tracked = *action;
                break;
            }
        }
    }
    m_trackedChapterAction = tracked;
}

}  // namespace zorna
