#include "introduction/controllers/TutorialController.h"

#include <algorithm>

#include "api/endpoints/EventEndpoints.h"
#include "api/requests/RequestCollection.h"
#include "api/transport/Clients.h"
#include "core/enums/Players.h"
#include "core/enums/Shop.h"
#include "core/enums/panels/IntroductionPanels.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/streams/Just.h"
#include "introduction/controllers/UpdateIpiTasksInterceptor.h"
#include "introduction/models/TutorialModel.h"
#include "player/controllers/CheckpointController.h"
#include "shop/controllers/Gains.h"

namespace zorna {
namespace {

using Asked = ImmersivePlayerIntroduction::ActionType;
using ImmersivePlayerIntroduction::Reward;
using enum TaskCompletionStateType;

constexpr const char* kUnreadable = "CONVERSION_ERROR";

template <class R>
bool IsUnreadable(const R& response) {
    const auto* error = response.template Get<General::Error>();
    return error != nullptr && *error == General::Error(kUnreadable);
}

template <class T>
const std::vector<Reward>& RewardsOf(const std::shared_ptr<const T>& known) {
    static const std::vector<Reward> none;
    return known != nullptr ? known->Rewards : none;
}

}  // namespace

TutorialController::TutorialController(ICancellationTokenFactory& tokens, GameClient& client, EventEndpoints& api,
    RequestCollection& requests, TutorialModel& model, CheckpointController& checkpoints, const Gains& gains)
    : Controller(tokens)
    , m_api(api)
    , m_requests(requests)
    , m_model(model)
    , m_checkpoints(checkpoints)
    , m_gains(gains) {
    client.AddInterceptor(std::make_shared<UpdateIpiTasksInterceptor>(Alive(), [this] {
        if (m_model.TrackedChapterAction().Value()) {
            // The chapters are read again only at the end of the frame, when answers from before the write do not count
            // any more.
            m_afterWrite = EndOfFrame().Subscribe([this](std::int64_t) { UpdateChapters(); });
        }
    }));
}

std::optional<std::int64_t> TutorialController::GetActiveChapterId(const Chapters& chapters) {
    static bool (*const kFirstOf[])(const Chapter&) = {
        [](const Chapter& chapter) { return chapter.IsTracked; },
        [](const Chapter& chapter) { return chapter.TasksClaimable > 0 || chapter.StateType == Claimable; },
        [](const Chapter& chapter) { return chapter.StateType == NotDone; },
    };
    for (const auto isMeant : kFirstOf) {
        if (const auto chapter = std::ranges::find_if(chapters, isMeant); chapter != chapters.end()) {
            return chapter->Id;
        }
    }
    return std::nullopt;
}

Observable<SuccessOrError<>> TutorialController::UpdateChapters() {
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, "GetPlayerIntroductionChapters")) {
        return subject;
    }
    struct Read {
        std::optional<Chapters> All;
        bool HasTasks = false;
    };
    const auto read = std::make_shared<Read>();
    const auto keep = m_answers.Newest(Overloaded{
        [this](const GetPlayerIntroductionChaptersResponse& chapters) { m_model.ChaptersResponse = chapters; },
        [this](const GetPlayerIntroductionChapterTasksResponse& tasks) { m_model.ActiveChapterTasksResponse = tasks; },
    });
    RequestOptions<Chapters, Success> options;
    options.Map = [read](Chapters chapters) {
        read->All = std::move(chapters);
        return Success();
    };
    // The tasks are read together with the chapters, for screens look for them when they learn which chapter is active.
    options.Continuation = Then([this, read, keep] {
        return UpdateActiveTasks(*read->All, keep).Map([read](bool hasTasks) { return read->HasTasks = hasTasks; });
    });
    return Request<SuccessOrError<>>([this](std::stop_token ct) { return m_api.GetPlayerIntroductionChapters(ct); })
        .WithResponse(kAnySuccess, std::move(options))
        .OnDone([this, read, keep](SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                keep(GetPlayerIntroductionChaptersResponse(*read->All));
            } else if (IsUnreadable(result)) {
                keep(GetPlayerIntroductionChaptersResponse(result.Error()));
            }
            if (result.IsSuccess()) {
                m_chaptersRead.OnNext({});
            }
            result = result.IsSuccess() && read->HasTasks;
        })
        .Execute(subject);
}

Observable<bool> TutorialController::UpdateActiveTasks(
    const Chapters& chapters, std::function<void(const GetPlayerIntroductionChapterTasksResponse&)> keep) {
    // When all chapters are done, the last one stays in sight.
    const auto& held = m_model.ActiveChapterTasks().Value();
    auto chapter = GetActiveChapterId(chapters);
    if (!chapter && held) {
        chapter = held->ChapterId;
    }
    if (!chapter) {
        return Just(true);
    }
    return Tasks(*chapter)
        .StoreAt([keep = std::move(keep)](const GetPlayerIntroductionChapterTasksResponse& response) {
            if (!IsUnreadable(response)) {
                keep(response);
            }
        })
        .Execute()
        .Map([](const GetPlayerIntroductionChapterTasksResponse& response) { return response.IsSuccess(); });
}

RequestBuilder<GetPlayerIntroductionChapterTasksResponse> TutorialController::Tasks(std::int64_t chapterId) {
    RequestOptions<std::vector<ChapterTask>, ChapterTasks> read;
    read.Map = [this, chapterId](std::vector<ChapterTask> tasks) {
        ChapterTasks linked{.Tasks = std::move(tasks)};
        linked.Link(chapterId, m_model.StaticChapters().Value());
        return linked;
    };
    return Request<GetPlayerIntroductionChapterTasksResponse>([this, chapterId](std::stop_token ct) {
        return m_api.GetPlayerIntroductionChapterTasks(chapterId, ct);
    }).WithResponse(200, std::move(read));
}

Observable<GetPlayerIntroductionChapterTasksResponse> TutorialController::UpdateTasksForChapter(
    std::int64_t chapterId) {
    return Tasks(chapterId).Execute();
}

Observable<SuccessOrError<>> TutorialController::TrackAction(const ImiAction& action, bool isTracked) {
    return Request<SuccessOrError<>>(
        [this, chapter = action.ChapterId, task = action.TaskId, id = action.Id, isTracked](std::stop_token ct) {
            return m_api.PatchPlayerIntroductionAction(chapter, task, id, isTracked, ct);
        })
        .WithResponse<Success>(204, Then([this] { return UpdateChapters(); }))
        .RecognisedBy([this, chapter = action.ChapterId] { return UpdateTasksForChapter(chapter); },
            [id = action.Id, isTracked](const ChapterTasks& seen) {
                return isTracked == std::ranges::any_of(seen.Tasks, [id](const ChapterTask& task) {
                    const auto* tracked = task.Find(Tracked);
                    return tracked != nullptr && tracked->Id == id;
                });
            })
        .WithConversionError("E_CONVERSION")
        .Execute();
}

RequestBuilder<ClaimRewardsResponse> TutorialController::Claim(
    std::function<ApiTask(std::stop_token)> request, const std::vector<Reward>& rewards) {
    std::set<RewardType> types;
    for (const Reward& reward : rewards) {
        types.insert(reward.RewardType);
    }
    const auto refresh = [this, types] {
        std::vector<Observable<Unit>> all{UpdateChapters().AsUnit()};
        for (const RewardType type : types) {
            std::ranges::copy(m_gains.Refresh(type), std::back_inserter(all));
        }
        return all;
    };
    return Request<ClaimRewardsResponse>(std::move(request))
        .WithResponse<Success>(204, Then(refresh))
        // Another device has claimed the rewards first.
        .WithResponse<ImmersivePlayerIntroduction::GameplayError>(409, Then([this] { return UpdateChapters(); }));
}

Observable<ClaimRewardsResponse> TutorialController::ClaimChapterRewards(const ChapterTasks& tasks) {
    const std::int64_t id = tasks.ChapterId;
    return Claim([this, id](std::stop_token ct) { return m_api.PostPlayerIntroductionClaimChapterRewards(id, ct); },
        RewardsOf(tasks.StaticData))
        .RecognisedBy([this] { return UpdateChapters(); }, [this, id] { return m_model.StateOf(id) == Done; })
        .Execute();
}

Observable<ClaimRewardsResponse> TutorialController::ClaimTaskRewards(const ChapterTask& task) {
    return Claim([this, chapter = task.ChapterId, id = task.Id](
                     std::stop_token ct) { return m_api.PostPlayerIntroductionClaimTaskRewards(chapter, id, ct); },
        RewardsOf(task.StaticData))
        .RecognisedBy([this, chapter = task.ChapterId] { return UpdateTasksForChapter(chapter); },
            [id = task.Id](const ChapterTasks& seen) {
                const auto claimed = std::ranges::find(seen.Tasks, id, &ChapterTask::Id);
                return claimed != seen.Tasks.end() && claimed->State == Done;
            })
        .Execute();
}

Observable<SuccessOrError<>> TutorialController::MarkTaskActionAsDone(const ImiAction& action) {
    return Request<SuccessOrError<>>([this, chapter = action.ChapterId, task = action.TaskId, id = action.Id](
                                         std::stop_token ct) {
        return m_api.PatchPlayerIntroductionTaskActionDone(chapter, task, id, ct);
    }).Execute();
}

void TutorialController::MarkTechTreeOpenAsDone(const Static::Technology& technology) {
    const std::int64_t id = technology.Id;
    MarkTasksAsDone(Game_HomePlanet_Technology_Detail, std::to_string(id), [id](const ImiAction& action) {
        return action.Type == Asked::VisitTechTree && action.TechnologyDetails != nullptr &&
               action.TechnologyDetails->Id == id;
    });
}

void TutorialController::MarkTaskOverviewOpenAsDone() {
    MarkTasksAsDone(
        Tutorial_ChapterSelection, {}, [](const ImiAction& action) { return action.Type == Asked::SetIpiMode; });
}

void TutorialController::MarkTasksAsDone(
    PanelEnum page, const std::optional<std::string>& detail, const std::function<bool(const ImiAction&)>& isMeant) {
    const auto& known = m_model.StaticChapters().Value();
    if (known == nullptr || !m_model.Chapters().Value() || m_checkpoints.PageVisited(page, detail) ||
        !m_marking.emplace(page, detail).second) {
        return;
    }
    std::vector<Observable<SuccessOrError<>>> marks;
    for (const StaticPlayerIntroductionChapter& chapter : *known) {
        for (const ImiTask& task : chapter.Tasks) {
            for (const ImiAction& action : task.Actions) {
                if (isMeant(action)) {
                    marks.push_back(MarkTaskActionAsDone(action));
                }
            }
        }
    }
    const auto missing = std::make_shared<std::size_t>(marks.size());
    const bool isAny = !marks.empty();
    Merge(std::move(marks))
        .Subscribe([missing](const SuccessOrError<>& result) { *missing -= result.IsSuccess() ? 1 : 0; },
            [this, missing, isAny, page, detail] {
                m_marking.erase({page, detail});
                if (*missing == 0) {
                    m_checkpoints.AddPanelCheckpoint(page, detail);
                }
                if (*missing == 0 && isAny) {
                    UpdateChapters();
                }
            })
        .AddTo(m_lifetime);
}

}  // namespace zorna
