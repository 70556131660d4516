#include "introduction/screens/tasks/ChapterSelectionPanel.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "introduction/controllers/TutorialController.h"
#include "introduction/models/TutorialModel.h"
#include "introduction/screens/tasks/ChapterSelectionEntry.h"
#include "introduction/screens/tasks/Received.h"
#include "ui/cells/lists/StepFace.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/ReactiveButtonExtensions.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

using enum TaskCompletionStateType;

/// Each chapter may number its tasks anew.
std::int64_t NumberOf(const ChapterTask& task) { return (task.ChapterId << 32) + task.Id; }

StepFace FaceOf(const Chapter& chapter) {
    const auto state = chapter.StateType == Done        ? StepFace::State::Done
                       : chapter.StateType == Claimable ? StepFace::State::Claimable
                                                        : StepFace::State::Open;
    return {std::to_string(chapter.Id), state, "", chapter.TasksClaimable};
}

}  // namespace

void ChapterSelectionPanel::OnCreated() {
    m_entries.OnMade = [this](ChapterSelectionEntry& entry) {
        connect(&entry, &ChapterSelectionEntry::Toggled, this, [this, &entry] { Toggle(entry.Task().Id); });
        connect(&entry, &ChapterSelectionEntry::Pressed, this, [this, &entry] { Act(entry); });
    };
}

void ChapterSelectionPanel::OnEnabled() {
    m_chosen.reset();
    m_openTask.reset();
    m_isMarked = false;
    OnClickInactiveWhile(*m_claimChapterRewardsButton, [this] { return ClaimChapter(); }).WhileEnabled(this);
    WhenAny(m_model->Chapters(), m_model->ActiveChapterTasks())
        .Subscribe([this](Unit) { Refresh(); })
        .WhileEnabled(this);
    // The model has only the tasks of the active chapter, so those of another one are read again here.
    m_controller->OnChaptersRead()
        .Subscribe([this](Unit) {
            if (m_chosen) {
                UpdateChapter(QString::number(*m_chosen));
            }
        })
        .WhileEnabled(this);
    Reload();
}

void ChapterSelectionPanel::Reload() {
    m_isLoading = true;
    m_hasFailed = false;
    emit Changed();
    FirstOrNone(m_controller->UpdateChapters())
        .Subscribe([this](const std::optional<SuccessOrError<>>& result) {
            m_isLoading = false;
            m_hasFailed = !IsSuccess(result);
            emit Changed();
        })
        .WhileEnabled(this);
}

void ChapterSelectionPanel::Refresh() {
    ShowChapters();
    const auto& active = m_model->ActiveChapterTasks().Value();
    if (active && m_model->Chapters().Value() && !std::exchange(m_isMarked, true)) {
        m_controller->MarkTaskOverviewOpenAsDone();
    }
    if (active && !m_chosen) {
        m_chosen = active->ChapterId;
    }
    if (active && active->ChapterId == m_chosen) {
        UpdateChapter(QString::number(*m_chosen));
    }
}

void ChapterSelectionPanel::UpdateChapter(const QString& chapter) {
    m_chosen = chapter.toLongLong();
    m_current = chapter;
    emit Changed();
    const auto& active = m_model->ActiveChapterTasks().Value();
    if (active && active->ChapterId == m_chosen) {
        m_fetch.Dispose();
        ShowTasks(*active);
        return;
    }
    // A tap on another chapter drops the answer for the one before.
    m_fetch = FirstOrNone(m_controller->UpdateTasksForChapter(*m_chosen))
                  .Subscribe([this](const std::optional<GetPlayerIntroductionChapterTasksResponse>& response) {
                      if (IsSuccess(response)) {
                          ShowTasks(response->Success());
                          return;
                      }
                      const auto& known = m_shown ? m_shown : m_model->ActiveChapterTasks().Value();
                      if (known) {
                          m_chosen = known->ChapterId;
                          ShowTasks(*known);
                      }
                  });
}

void ChapterSelectionPanel::ShowChapters() {
    m_chapters.clear();
    m_chaptersDone = 0;
    const auto& known = m_model->StaticChapters().Value();
    const auto& chapters = m_model->Chapters().Value();
    if (known != nullptr && chapters) {
        for (const StaticPlayerIntroductionChapter& each : *known) {
            const auto chapter = std::ranges::find(*chapters, each.Id, &Chapter::Id);
            if (chapter != chapters->end()) {
                m_chapters.append(QVariant::fromValue(FaceOf(*chapter)));
                m_chaptersDone += chapter->StateType == Done ? 1 : 0;
            }
        }
    }
    emit Changed();
}

void ChapterSelectionPanel::ShowTasks(const ChapterTasks& tasks) {
    const bool isOther = !m_shown || m_shown->ChapterId != tasks.ChapterId;
    m_shown = tasks;
    m_current = QString::number(tasks.ChapterId);
    m_title = QString::fromStdString(tasks.StaticData != nullptr ? tasks.StaticData->Name : "");
    m_rewards = tasks.StaticData != nullptr ? FacesOf(tasks.StaticData->Rewards) : QVariantList();
    m_taskCount = static_cast<int>(tasks.Tasks.size());
    m_tasksDone = static_cast<int>(std::ranges::count(tasks.Tasks, Done, &ChapterTask::State));
    const TaskCompletionStateType state = m_model->StateOf(tasks.ChapterId);
    m_isClaimable = state == Claimable;
    m_isDone = state == Done;
    m_claimChapterRewardsButton->SetInteractable(m_isClaimable);
    if (isOther) {
        m_openTask.reset();
    }
    OpenNextTask(tasks);
    m_entries.Show(*m_chapterEntryTemplate, *m_entryListContent, tasks.Tasks, NumberOf,
        [this](ChapterSelectionEntry& entry, const ChapterTask& task) {
            entry.UpdateTaskState(task);
            entry.Open(task.Id == m_openTask);
        });
    emit Changed();
}

/// Opens the task that the player is led through, else the next one. A task that he has opened himself stays open until
/// it is done.
void ChapterSelectionPanel::OpenNextTask(const ChapterTasks& tasks) {
    const auto find = [&](auto isMeant) { return std::ranges::find_if(tasks.Tasks, isMeant); };
    const auto open = find([this](const ChapterTask& task) { return task.Id == m_openTask; });
    if (m_openTask == 0 || (open != tasks.Tasks.end() && open->StateType() != Done && open->StateType() != Claimable)) {
        return;
    }
    auto next = find([](const ChapterTask& task) { return task.HasTrackedAction(); });
    next = next != tasks.Tasks.end() ? next : find(&ChapterTask::IsGuidable);
    m_openTask = next != tasks.Tasks.end() ? std::optional(next->Id) : std::nullopt;
}

void ChapterSelectionPanel::Toggle(std::int64_t task) {
    // A second press on the open task closes it, and then none is open.
    m_openTask = m_openTask == task ? 0 : task;
    for (ChapterSelectionEntry* entry : m_entries.Shown()) {
        entry->Open(entry->Task().Id == m_openTask);
    }
}

void ChapterSelectionPanel::Act(ChapterSelectionEntry& entry) {
    if (entry.Task().HasTrackedAction()) {
        Track(entry, Tracked, false);
    } else if (entry.Task().IsGuidable()) {
        Track(entry, NotDone, true);
    } else if (entry.Task().StateType() == Claimable) {
        const auto claiming = m_controller->ClaimTaskRewards(entry.Task());
        Receive(claiming, entry.Task().StaticData);
        // The task's chapter may be read again only after that.
        BusyUntil(entry, claiming, [row = QPointer(&entry), task = entry.Task()](const ClaimRewardsResponse& response) {
            if (response.IsSuccess() && row != nullptr && row->Task() == task) {
                ChapterTask claimed = task;
                claimed.State = Done;
                row->UpdateTaskState(claimed);
            }
        }).WhileEnabled(this);
    }
}

/// Shows the player what he has received, even when he has gone elsewhere meanwhile.
template <class T>
void ChapterSelectionPanel::Receive(
    const Observable<ClaimRewardsResponse>& claiming, const std::shared_ptr<const T>& known) {
    claiming
        .SubscribeOnce([this, known](const ClaimRewardsResponse& response) {
            if (response.IsSuccess() && known != nullptr) {
                ShowReceived(*m_modalFactory, known->Rewards);
            }
        })
        .AddTo(m_lifetime);
}

void ChapterSelectionPanel::Track(ChapterSelectionEntry& entry, TaskCompletionStateType from, bool isTracked) {
    const TaskTrackingAction* action = entry.Task().Find(from);
    if (action != nullptr && action->StaticData != nullptr) {
        const auto tracking = m_controller->TrackAction(*action->StaticData, isTracked);
        BusyUntil(entry, tracking, [](const SuccessOrError<>&) {}).WhileEnabled(this);
    }
}

Observable<ClaimRewardsResponse> ChapterSelectionPanel::ClaimChapter() {
    if (!m_shown) {
        return {};
    }
    const auto claiming = m_controller->ClaimChapterRewards(*m_shown);
    Receive(claiming, m_shown->StaticData);
    return claiming;
}

}  // namespace zorna

#include "moc_ChapterSelectionPanel.cpp"
