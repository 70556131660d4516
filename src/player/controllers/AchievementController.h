#pragma once

#include <map>

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "player/records/AchievementTypes.h"

namespace zorna {

class AchievementsModel;
class ProfileEndpoints;
class Starred;

/// Brings the player's achievements into the model, and keeps the tasks that he has starred.
class AchievementController final : public Controller {
public:
    AchievementController(
        ICancellationTokenFactory& tokens, ProfileEndpoints& api, AchievementsModel& model, Starred& starred)
        : Controller(tokens)
        , m_api(api)
        , m_model(model)
        , m_starred(starred) {}

    Observable<SuccessOrLocalizableError<>> UpdateProgress();
    /// Reads the achievements that give something of one kind; `None` reads all of them. The others stay as they were.
    Observable<SuccessOrLocalizableError<>> UpdateAchievements(AchievementRewardType type);

    /// Stars a task, or takes its star away. False when there are two stars already.
    bool ToggleStarred(const std::string& taskId, bool isStarred);

private:
    template <class Read, class F>
    Observable<SuccessOrLocalizableError<>> Fetch(std::function<ApiTask(std::stop_token)> call, F keep);

    ProfileEndpoints& m_api;
    AchievementsModel& m_model;
    Starred& m_starred;
    AnswersInOrder m_progressAnswers;
    std::map<AchievementRewardType, AnswersInOrder> m_answers;
};

}  // namespace zorna
