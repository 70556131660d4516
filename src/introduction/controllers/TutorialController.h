#pragma once

#include <set>

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "introduction/records/Chapters.h"

namespace zorna {

enum class PanelEnum : std::int32_t;

class CheckpointController;
class EventEndpoints;
class Gains;
class GameClient;
class RequestCollection;
class TutorialModel;

/// Leads the player through the introduction, whose progress the server keeps.
class TutorialController final : public Controller {
public:
    TutorialController(ICancellationTokenFactory& tokens, GameClient& client, EventEndpoints& api,
        RequestCollection& requests, TutorialModel& model, CheckpointController& checkpoints, const Gains& gains);

    /// Reads the chapters, and the tasks of the one that the player is at.
    Observable<SuccessOrError<>> UpdateChapters();
    /// The chapters were read, whether or not anything has changed.
    Observable<Unit> OnChaptersRead() const { return m_chaptersRead; }
    /// Reads the tasks of any chapter. The model keeps only those of the active one.
    Observable<GetPlayerIntroductionChapterTasksResponse> UpdateTasksForChapter(std::int64_t chapterId);

    /// The player wants to be led to this, or no longer.
    Observable<SuccessOrError<>> TrackAction(const ImiAction& action, bool isTracked);
    /// Ends when what the rewards bring has been read.
    Observable<ClaimRewardsResponse> ClaimChapterRewards(const ChapterTasks& tasks);
    Observable<ClaimRewardsResponse> ClaimTaskRewards(const ChapterTask& task);

    // The player has been to a page of the client, which the server cannot see.
    void MarkTechTreeOpenAsDone(const Static::Technology& technology);
    void MarkTaskOverviewOpenAsDone();

    /// The chapter that the player is at: the one he is led through, else the first with something to claim, else the
    /// first that is not done. None when all are done.
    static std::optional<std::int64_t> GetActiveChapterId(const Chapters& chapters);

private:
    RequestBuilder<GetPlayerIntroductionChapterTasksResponse> Tasks(std::int64_t chapterId);
    /// Reads the tasks of the chapter that the player is at. Gives whether they are there.
    Observable<bool> UpdateActiveTasks(
        const Chapters& chapters, std::function<void(const GetPlayerIntroductionChapterTasksResponse&)> keep);
    RequestBuilder<ClaimRewardsResponse> Claim(std::function<ApiTask(std::stop_token)> request,
        const std::vector<ImmersivePlayerIntroduction::Reward>& rewards);
    Observable<SuccessOrError<>> MarkTaskActionAsDone(const ImiAction& action);
    /// Marks the tasks that ask for a visit of this page as done: once for each page and player, however often it is
    /// shown.
    void MarkTasksAsDone(
        PanelEnum page, const std::optional<std::string>& detail, const std::function<bool(const ImiAction&)>& isMeant);

    EventEndpoints& m_api;
    RequestCollection& m_requests;
    TutorialModel& m_model;
    CheckpointController& m_checkpoints;
    const Gains& m_gains;
    AnswersInOrder m_answers;
    Subject<Unit> m_chaptersRead;
    Subscription m_afterWrite;
    /// Pages whose actions are being marked.
    std::set<std::pair<PanelEnum, std::optional<std::string>>> m_marking;
};

}  // namespace zorna
