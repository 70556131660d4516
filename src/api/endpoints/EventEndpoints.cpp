#include "api/endpoints/EventEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"

namespace zorna {

ApiTask EventEndpoints::GetEvents(std::stop_token ct) { return Get("events", std::move(ct)); }

ApiTask EventEndpoints::GetRecurringRewards(std::stop_token ct) {
    return Get("events/recurringRewards", std::move(ct));
}

ApiTask EventEndpoints::GetRecurringRewardProgress(std::stop_token ct) {
    return Get("player/me/rewards/recurring", std::move(ct));
}

ApiTask EventEndpoints::PostClaimRecurringReward(std::int64_t tierId, std::int64_t rewardId, std::stop_token ct) {
    return PostHere(Path("player/me/rewards/recurring/tier/{}/reward/{}/claim", tierId, rewardId), {}, std::move(ct));
}

ApiTask EventEndpoints::PostAuctioneerBid(std::stop_token ct) {
    return Post("player/me/rewards/recurring/mock/auctioneer/bid", {}, std::move(ct), Purpose::Note);
}

ApiTask EventEndpoints::GetOnboardingRewards(std::stop_token ct) {
    return Get("player/me/rewards/onboarding", std::move(ct));
}

ApiTask EventEndpoints::PostClaimOnboardingReward(OnboardingRewardType rewardType, std::stop_token ct) {
    return PostHere(Path("player/me/rewards/onboarding/{}/claim", static_cast<int>(rewardType)), {}, std::move(ct));
}

ApiTask EventEndpoints::GetPlayerIntroductionChapters(std::stop_token ct) {
    return Get("player/me/immersivePlayerIntroduction/chapters", std::move(ct));
}

ApiTask EventEndpoints::GetPlayerIntroductionChapterTasks(std::int64_t chapterId, std::stop_token ct) {
    return Get(Path("player/me/immersivePlayerIntroduction/chapters/{}/tasks", chapterId), std::move(ct));
}

ApiTask EventEndpoints::PatchPlayerIntroductionAction(
    std::int64_t chapterId, std::int64_t taskId, std::int64_t actionId, bool isActionTracked, std::stop_token ct) {
    return Patch(Path("player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/track", chapterId, taskId,
                     actionId),
        JsonObject{{"track", isActionTracked}}, std::move(ct), Purpose::Set);
}

ApiTask EventEndpoints::PatchPlayerIntroductionTaskActionDone(
    std::int64_t chapterId, std::int64_t taskId, std::int64_t actionId, std::stop_token ct) {
    return Patch(
        Path("player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/done", chapterId, taskId, actionId),
        {}, std::move(ct), Purpose::Note);
}

ApiTask EventEndpoints::PostPlayerIntroductionClaimChapterRewards(std::int64_t chapterId, std::stop_token ct) {
    return PostHere(
        Path("player/me/immersivePlayerIntroduction/chapters/{}/rewards/claim", chapterId), {}, std::move(ct));
}

ApiTask EventEndpoints::PostPlayerIntroductionClaimTaskRewards(
    std::int64_t chapterId, std::int64_t taskId, std::stop_token ct) {
    return PostHere(Path("player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/rewards/claim", chapterId, taskId),
        {}, std::move(ct));
}

}  // namespace zorna
