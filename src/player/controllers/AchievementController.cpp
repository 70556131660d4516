#include "player/controllers/AchievementController.h"

#include "api/endpoints/ProfileEndpoints.h"
#include "core/enums/EnumTexts.h"
#include "player/models/AchievementsModel.h"
#include "player/models/Starred.h"
#include "player/records/Achievements.h"

namespace zorna {

template <class Read, class F>
Observable<SuccessOrLocalizableError<>> AchievementController::Fetch(
    std::function<ApiTask(std::stop_token)> call, F keep) {
    RequestOptions<Read, Success> options;
    options.Map = [keep = std::move(keep)](Read read) {
        keep(std::move(read));
        return Success();
    };
    return Request<SuccessOrLocalizableError<>>(std::move(call))
        .WithResponse(200, std::move(options))
        .template WithResponse<InvalidError>(401)
        .template WithResponse<General::ForbiddenError>(403)
        .template WithResponse<RequiredLockError>(423)
        .template WithResponse<InternalServerError>(500)
        .Execute();
}

Observable<SuccessOrLocalizableError<>> AchievementController::UpdateProgress() {
    return Fetch<std::vector<ProgressDto>>([this](std::stop_token ct) { return m_api.GetProgress(ct); },
        m_progressAnswers.Newest([this](std::vector<ProgressDto> progresses) {
            m_model.Progresses = AchievementMapper::MapToModel(std::move(progresses));
        }));
}

Observable<SuccessOrLocalizableError<>> AchievementController::UpdateAchievements(AchievementRewardType type) {
    using enum AchievementRewardType;
    const std::string wanted = type == None ? "" : ToEnumMemberString(type);
    return Fetch<AchievementsDto>([this, wanted](std::stop_token ct) { return m_api.GetAchievements(wanted, ct); },
        m_answers[type].Newest([this, type](const AchievementsDto& told) {
            for (const auto& [kind, tiers] :
                {std::pair(Avatar, &told.Avatars), {Planet, &told.Planets}, {Title, &told.Titles}}) {
                if (type == None || type == kind) {
                    m_model.TasksFor(kind) = AchievementMapper::MapTiers(*tiers);
                }
            }
        }));
}

bool AchievementController::ToggleStarred(const std::string& taskId, bool isStarred) {
    if (!isStarred) {
        m_starred.UnStar(taskId);
        return true;
    }
    if (m_starred.Star(taskId)) {
        return true;
    }
    // A starred task that the server no longer tells of makes room for this one.
    for (const std::string& other : Starred::Ids(m_starred.Slots().Value())) {
        if (m_model.Progresses->has_value() && m_model.FindTask(other) == nullptr) {
            m_starred.UnStar(other);
            return m_starred.Star(taskId);
        }
    }
    return false;
}

}  // namespace zorna
