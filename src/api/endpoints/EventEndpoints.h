#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class OnboardingRewardType;

/// Events, rewards and the player introduction.
class EventEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetEvents(std::stop_token ct);
    ApiTask GetRecurringRewards(std::stop_token ct);
    ApiTask GetRecurringRewardProgress(std::stop_token ct);
    ApiTask PostClaimRecurringReward(std::int64_t tierId, std::int64_t rewardId, std::stop_token ct);
    ApiTask PostAuctioneerBid(std::stop_token ct);
    ApiTask GetOnboardingRewards(std::stop_token ct);
    ApiTask PostClaimOnboardingReward(OnboardingRewardType rewardType, std::stop_token ct);
    ApiTask GetPlayerIntroductionChapters(std::stop_token ct);
    ApiTask GetPlayerIntroductionChapterTasks(std::int64_t chapterId, std::stop_token ct);
    ApiTask PatchPlayerIntroductionAction(
        std::int64_t chapterId, std::int64_t taskId, std::int64_t actionId, bool isActionTracked, std::stop_token ct);
    ApiTask PatchPlayerIntroductionTaskActionDone(
        std::int64_t chapterId, std::int64_t taskId, std::int64_t actionId, std::stop_token ct);
    ApiTask PostPlayerIntroductionClaimChapterRewards(std::int64_t chapterId, std::stop_token ct);
    ApiTask PostPlayerIntroductionClaimTaskRewards(std::int64_t chapterId, std::int64_t taskId, std::stop_token ct);
};

}  // namespace zorna
