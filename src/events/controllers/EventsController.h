#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "events/records/EventResponses.h"

namespace zorna {

class ArtifactShopEventModel;
class EventEndpoints;
class EventsModel;
class Gains;
class RequestCollection;
namespace ArtifactShop {
struct Definition;
struct Reward;
struct State;
}  // namespace ArtifactShop

/// Asks which events run, and again when the first of them ends, and claims what they give.
class EventsController final : public Controller {
public:
    EventsController(ICancellationTokenFactory& tokens, EventEndpoints& api, RequestCollection& requests,
        EventsModel& model, ArtifactShopEventModel& artifacts, const Gains& gains);

    /// Reads the running events, but only those that the player takes part in here, with all that belongs to them.
    Observable<ActiveEventsResponse> UpdateEvents();

    Observable<ClaimRewardResponse> PostClaimRecurringReward(const RecurringRewardsReward& reward);
    /// The player has looked at the auction, which counts as a bid for the tasks of the day.
    Observable<ClaimRewardResponse> PostAuctioneerBid();

    Observable<OnboardingRewardsResponse> GetOnboardingRewards();
    Observable<OnboardingRewardsResponse> ClaimOnboardingReward(OnboardingRewardType day);

    // The artefact fair; in ArtifactEvent.cpp
    Observable<ArtifactShop::Definition> GetArtifactEvent();
    Observable<SuccessOrLocalizableError<ArtifactShop::State>> GetArtifactEventProgress();
    /// Buys a reward of the active tier for artifacts. No server sells rewards yet, so only the model changes.
    Observable<SuccessOrLocalizableError<>> BuyEventArtifact(const ArtifactShop::Reward& reward);

private:
    /// Asks once more when the event is over. One that has ended already is not waited for.
    void WaitForEnd(TimePoint end);
    Observable<RecurringRewardsResponse> GetRecurringRewards();
    Observable<RecurringRewardProgressResponse> GetRecurringRewardProgress();
    std::vector<Observable<Unit>> AfterGift(OnboardingRewardType day);

    EventEndpoints& m_api;
    RequestCollection& m_requests;
    EventsModel& m_model;
    ArtifactShopEventModel& m_artifacts;
    const Gains& m_gains;
    AnswersInOrder m_events;
    AnswersInOrder m_rewards;
    AnswersInOrder m_progress;
    AnswersInOrder m_onboarding;
    /// Waits for the end of the event that ends first.
    Subscription m_nextEnd;
};

}  // namespace zorna
