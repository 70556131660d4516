#pragma once

#include "core/streams/ReactiveProperty.h"
#include "events/records/EventResponses.h"

namespace zorna {

class StaticData;

/// The events that run, and what the player has done and earned in them.
class EventsModel final {
public:
    explicit EventsModel(const StaticData& staticData);

    // What the server has answered last
    ReactiveProperty<std::optional<zorna::ActiveEventsResponse>> ActiveEventsResponse;
    ReactiveProperty<std::optional<zorna::RecurringRewardsResponse>> RecurringRewardsResponse;
    ReactiveProperty<std::optional<zorna::RecurringRewardProgressResponse>> RecurringRewardProgressResponse;
    ReactiveProperty<std::optional<zorna::OnboardingRewardsResponse>> OnboardingRewardsResponse;

    /// The events that the client begins and ends by itself.
    ReactiveProperty<ActiveEvents> ActiveClientEvents;

    // What follows from the answers above
    const ReactiveProperty<ActiveEvents>& ActiveServerEvents() const { return m_activeServerEvents; }
    const ReactiveProperty<std::optional<zorna::RecurringRewards>>& RecurringRewards() const {
        return m_recurringRewards;
    }
    /// After a failure the last known progress stays, as long as the event runs.
    const ReactiveProperty<std::optional<zorna::RecurringRewardProgress>>& RecurringRewardProgress() const {
        return m_progress;
    }
    /// The number of tiers of which the player may choose a reward.
    const ReactiveProperty<int>& ClaimableRecurringRewardsCount() const { return m_claimableRecurring; }
    const ReactiveProperty<std::optional<zorna::OnboardingRewards>>& OnboardingRewards() const {
        return m_onboardingRewards;
    }
    const ReactiveProperty<int>& ClaimableOnboardingRewardsCount() const { return m_claimableOnboarding; }

    bool IsEventRunning(InGameEventType type) const;
    bool IsRecurringRewardsEventOver() const;
    bool IsTierClaimable(const RecurringRewardsTier& tier) const;
    /// Nothing when the definition has no such task.
    const RecurringRewardsTask* TaskOf(const RecurringRewardProgressTask& progress) const;
    /// The gift of a day as the server's static data has it; nothing when there is none.
    const Static::OnboardingReward* StaticReward(OnboardingRewardType day) const;
    /// Marks a reward that the player has chosen, whether or not the server has told of it yet.
    void Claim(const RecurringRewardsReward& reward);
    /// Marks the day's tasks of this type as done, whether or not the server has told of it yet.
    void Finish(RecurringTaskType type);

private:
    void Count();

    const StaticData& m_staticData;
    ReactiveProperty<ActiveEvents> m_activeServerEvents;
    ReactiveProperty<std::optional<zorna::RecurringRewards>> m_recurringRewards;
    ReactiveProperty<std::optional<zorna::RecurringRewardProgress>> m_progress;
    ReactiveProperty<int> m_claimableRecurring;
    ReactiveProperty<std::optional<zorna::OnboardingRewards>> m_onboardingRewards;
    ReactiveProperty<int> m_claimableOnboarding;
    Lifetime m_lifetime;
};

}  // namespace zorna
