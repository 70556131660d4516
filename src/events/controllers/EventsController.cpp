#include "events/controllers/EventsController.h"

#include <algorithm>

#include "api/endpoints/EventEndpoints.h"
#include "api/requests/RequestCollection.h"
#include "core/enums/Shop.h"
#include "core/time/ServerDateTime.h"
#include "core/time/TimerWithFocus.h"
#include "events/models/ArtifactShopEventModel.h"
#include "events/models/EventsModel.h"
#include "shop/controllers/Gains.h"

namespace zorna {
namespace {

/// How long after the end of an event the server is asked which ones still run.
constexpr Milliseconds kAfterEnd = std::chrono::seconds(1);

}  // namespace

EventsController::EventsController(ICancellationTokenFactory& tokens, EventEndpoints& api, RequestCollection& requests,
    EventsModel& model, ArtifactShopEventModel& artifacts, const Gains& gains)
    : Controller(tokens)
    , m_api(api)
    , m_requests(requests)
    , m_model(model)
    , m_artifacts(artifacts)
    , m_gains(gains) {}

Observable<ActiveEventsResponse> EventsController::UpdateEvents() {
    const Subject<ActiveEventsResponse> subject;
    if (m_requests.IsActive(subject, "GetEvents")) {
        return subject;
    }
    const auto isRunning = std::make_shared<bool>(false);
    RequestOptions<ActiveEvents> read;
    read.Map = [isRunning](ActiveEvents events) {
        std::erase_if(events, [](InGameEventType type) { return type != InGameEventType::RecurringRewardSystem; });
        *isRunning = !events.empty();
        return events;
    };
    read.Continuation = Then([this, isRunning] {
        return *isRunning ? std::vector{GetRecurringRewards().AsUnit()} : std::vector<Observable<Unit>>();
    });
    return Request<ActiveEventsResponse>([this](std::stop_token ct) { return m_api.GetEvents(ct); })
        .WithResponse(200, read)
        .OnDone(m_events.Newest([this](ActiveEventsResponse& response) {
            const auto& rewards = m_model.RecurringRewards().Value();
            if (response.IsSuccess() && !response.Success().empty() && !rewards) {
                // An event whose rewards could not be read counts as an error, as nobody can take part in it.
                response = General::Error();
            }
            m_model.ActiveEventsResponse = response;
            if (response.IsSuccess()) {
                WaitForEnd(response.Success().empty() ? TimePoint() : rewards->EndTime);
            }
        }))
        .Execute(subject);
}

void EventsController::WaitForEnd(TimePoint end) {
    m_nextEnd.Dispose();
    if (const Milliseconds left = end - ServerDateTime::UtcNow(); left > Milliseconds::zero()) {
        m_nextEnd =
            TimerWithFocus(left + kAfterEnd, Milliseconds::zero()).Subscribe([this](std::int64_t) { UpdateEvents(); });
    }
}

Observable<RecurringRewardsResponse> EventsController::GetRecurringRewards() {
    return Request<RecurringRewardsResponse>([this](std::stop_token ct) { return m_api.GetRecurringRewards(ct); })
        .WithResponse<RecurringRewards>(200, Then([this] { return GetRecurringRewardProgress(); }))
        .StoreNewest(m_rewards, m_model.RecurringRewardsResponse)
        .Execute();
}

Observable<RecurringRewardProgressResponse> EventsController::GetRecurringRewardProgress() {
    return Request<RecurringRewardProgressResponse>(
        [this](std::stop_token ct) { return m_api.GetRecurringRewardProgress(ct); })
        .StoreNewest(m_progress, m_model.RecurringRewardProgressResponse)
        .Execute();
}

Observable<ClaimRewardResponse> EventsController::PostClaimRecurringReward(const RecurringRewardsReward& reward) {
    const auto refresh = Then([this, type = reward.RewardType] {
        m_gains.Refresh(type);
        return GetRecurringRewardProgress();
    });
    return Request<ClaimRewardResponse>([this, tier = reward.Tier, id = reward.Id](std::stop_token ct) {
        return m_api.PostClaimRecurringReward(tier, id, ct);
    })
        .WithResponse<Success>(204, refresh)
        // Another device has claimed a reward of this tier already.
        .WithResponse<Rewards::GamePlayError>(409, Then([this] { return GetRecurringRewardProgress(); }))
        .RecognisedBy([this] { return GetRecurringRewardProgress(); },
            [reward](const RecurringRewardProgress& progress) {
                const auto* finished = progress.Finished(reward.Tier);
                return finished != nullptr && finished->ClaimedReward == reward.Id;
            })
        .OnDone([this, reward](const ClaimRewardResponse& response) {
            if (response.IsSuccess()) {
                m_model.Claim(reward);
            }
        })
        .Execute();
}

Observable<ClaimRewardResponse> EventsController::PostAuctioneerBid() {
    return Request<ClaimRewardResponse>([this](std::stop_token ct) { return m_api.PostAuctioneerBid(ct); })
        .WithResponse<Success>(204, Then([this] {
            m_model.Finish(RecurringTaskType::BetOnAuctioneerItem);
            return GetRecurringRewardProgress();
        }))
        .Execute();
}

Observable<OnboardingRewardsResponse> EventsController::GetOnboardingRewards() {
    return Request<OnboardingRewardsResponse>([this](std::stop_token ct) { return m_api.GetOnboardingRewards(ct); })
        .StoreNewest(m_onboarding, m_model.OnboardingRewardsResponse)
        .Execute();
}

/// Reads again what the gift of this day has changed.
std::vector<Observable<Unit>> EventsController::AfterGift(OnboardingRewardType day) {
    switch (day) {
        case OnboardingRewardType::RewardDay1:
            m_gains.Refresh(RewardType::Resources);
            break;
        case OnboardingRewardType::RewardDay4:
            m_gains.Refresh(RewardType::Technology);
            break;
        case OnboardingRewardType::RewardDay7:
            m_gains.Refresh(RewardType::Item);
            break;
        default:
            break;
    }
    return {GetOnboardingRewards().AsUnit()};
}

Observable<OnboardingRewardsResponse> EventsController::ClaimOnboardingReward(OnboardingRewardType day) {
    return Request<OnboardingRewardsResponse>(
        [this, day](std::stop_token ct) { return m_api.PostClaimOnboardingReward(day, ct); })
        .WithResponse<OnboardingRewards>(201, Then([this, day] { return AfterGift(day); }))
        .WithResponse<Rewards::GamePlayError>(409, Then([this] { return GetOnboardingRewards(); }))
        .RecognisedBy([this] { return GetOnboardingRewards(); },
            [day](const OnboardingRewards& days) {
                const bool isDone =
                    std::ranges::count(days, OnboardingRewardState{day, TaskCompletionStateType::Done}) > 0;
                return isDone ? std::optional(days) : std::nullopt;
            })
        .OnDone([this](const OnboardingRewardsResponse& response) {
            if (response.IsSuccess() && !IsSuccess(m_model.OnboardingRewardsResponse.Value())) {
                m_model.OnboardingRewardsResponse = response;
            }
        })
        .Execute();
}

Observable<SuccessOrLocalizableError<>> EventsController::BuyEventArtifact(const ArtifactShop::Reward& reward) {
    using enum ArtifactShop::Progress::ProgressState;
    const auto& active = m_artifacts.ActiveTier().Value();
    const std::int64_t owned = m_artifacts.ArtifactsAmount()->Current;
    if (!active || active->Id != reward.TierId || owned < reward.Price) {
        return AtEndOfFrame<SuccessOrLocalizableError<>>(General::Error("NotEnoughArtifacts"));
    }
    ArtifactShop::State state{.Artifacts = owned - reward.Price,
        .CurrentDiscoveries = m_artifacts.DiscoveriesAmount()->Current,
        .BonusDiscoveries = m_artifacts.DiscoveriesAmount()->Bonus,
        .Progress = m_artifacts.Progress().Value()};
    std::erase_if(state.Progress, [&](const auto& progress) { return progress.TierId == reward.TierId; });
    state.Progress.push_back({reward.TierId, Claimed, reward.Item, active->CommandingStaffReward.has_value()});
    const auto next = std::ranges::find(state.Progress, Locked, &ArtifactShop::Progress::State);
    if (next != state.Progress.end()) {
        next->State = Active;
    }
    m_artifacts.Assign(state);
    return AtEndOfFrame<SuccessOrLocalizableError<>>(Success());
}

}  // namespace zorna
