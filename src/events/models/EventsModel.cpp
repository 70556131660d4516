/*
 * Turns the latest answers about events into state that can be shown, and counts what the player
 * can claim. The response properties are written from outside; the constructor's subscriptions
 * pass them on to the private properties, from which the counts follow. Claim and Finish change
 * the stored progress directly, ahead of the server. What a tier or task asks for comes from the
 * definition, how far the player is comes from the progress, and the two are joined by id.
 */
#include "events/models/EventsModel.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/results/ResultStreams.h"
#include "core/streams/Combine.h"
#include "core/time/ServerDateTime.h"

namespace zorna {

EventsModel::EventsModel(const StaticData& staticData)
    : m_staticData(staticData) {
    ActiveEventsResponse.Subscribe([this](const auto& response) { KeepKnown(response, m_activeServerEvents); })
        .AddTo(m_lifetime);
    RecurringRewardsResponse
        .Subscribe([this](const auto& response) {
            KeepKnown(response, m_recurringRewards);
            // Progress belongs to a definition, so once that is gone its response is emptied too,
            // and the subscription below handles this like a new answer.
            if (!m_recurringRewards.Value()) {
                RecurringRewardProgressResponse = std::nullopt;
            }
        })
        .AddTo(m_lifetime);
    RecurringRewardProgressResponse.Subscribe([this](const auto& response) { KeepKnown(response, m_progress); })
        .AddTo(m_lifetime);
    OnboardingRewardsResponse
        .Subscribe([this](std::optional<zorna::OnboardingRewardsResponse> response) {
            if (IsSuccess(response)) {
                // A day that this version does not know can be neither shown nor claimed.
                zorna::OnboardingRewards known = response->Success();
                std::erase_if(known,
                    [](const OnboardingRewardState& day) { return day.RewardType == OnboardingRewardType::Unknown; });
                response = known;
            }
            KeepKnown(response, m_onboardingRewards);
            // No list counts as an empty one, which brings the number to 0.
            const auto days = m_onboardingRewards->value_or(zorna::OnboardingRewards());
            m_claimableOnboarding = static_cast<int>(
                std::ranges::count(days, TaskCompletionStateType::Claimable, &OnboardingRewardState::StateType));
        })
        .AddTo(m_lifetime);
    WhenAny(m_recurringRewards, m_progress).Subscribe([this](Unit) { Count(); }).AddTo(m_lifetime);
}

void EventsModel::Count() {
    if (!m_recurringRewards.Value() || !m_progress.Value()) {
        m_claimableRecurring = 0;
        return;
    }
    // With 250 tritium in a running event, tiers at 100, 200 and 300 and the first one claimed,
    // only the second counts, so the result is 1.
    m_claimableRecurring = static_cast<int>(std::ranges::count_if(m_recurringRewards.Value()->Tiers,
        [this](const auto& tier) { return IsTierClaimable(tier) && !m_progress.Value()->HasClaimed(tier.Id); }));
}

bool EventsModel::IsEventRunning(InGameEventType type) const {
    return std::ranges::count(m_activeServerEvents.Value(), type) +
               std::ranges::count(ActiveClientEvents.Value(), type) >
           0;
}

bool EventsModel::IsRecurringRewardsEventOver() const {
    const auto& rewards = m_recurringRewards.Value();
    // At exactly EndTime the event is already over. Without a definition the answer is false, so
    // false alone does not prove that an event runs.
    return rewards && rewards->EndTime <= ServerDateTime::UtcNow();
}

bool EventsModel::IsTierClaimable(const RecurringRewardsTier& tier) const {
    const auto& progress = m_progress.Value();
    return progress && !IsRecurringRewardsEventOver() && progress->CurrentTritium >= tier.TritiumAmount;
}

const RecurringRewardsTask* EventsModel::TaskOf(const RecurringRewardProgressTask& progress) const {
    const auto& rewards = m_recurringRewards.Value();
    if (!rewards) {
        return nullptr;
    }
    const auto task = std::ranges::find(rewards->Tasks, progress.Id, &RecurringRewardsTask::Id);
    // Points into m_recurringRewards, so it must not be kept beyond the next change of that
    // property.
    return task != rewards->Tasks.end() ? &*task : nullptr;
}

const Static::OnboardingReward* EventsModel::StaticReward(OnboardingRewardType day) const {
    const auto& rewards = m_staticData.StaticOnboardingRewards.Value();
    const auto reward = std::ranges::find(rewards, day, &Static::OnboardingReward::Type);
    return reward != rewards.end() ? &*reward : nullptr;
}

void EventsModel::Claim(const RecurringRewardsReward& reward) {
    m_progress.Change([&](auto& progress) {
        if (!progress || progress->HasClaimed(reward.Tier)) {
            return false;
        }
        // The server may already list the tier as finished without a reward. Finished returns the
        // first match, so leaving that entry in front of the new one would keep HasClaimed false.
        std::erase_if(
            progress->FinishedTiers, [&](const RecurringRewardProgressTier& tier) { return tier.Id == reward.Tier; });
        progress->FinishedTiers.push_back({.Id = reward.Tier, .ClaimedReward = reward.Id});
        return true;
    });
}

void EventsModel::Finish(RecurringTaskType type) {
    m_progress.Change([&](auto& progress) {
        if (!progress) {
            return false;
        }
        for (RecurringRewardProgressTask& each : progress->Tasks) {
            // Progress knows a task only by its id; the type comes from the definition. Tasks that
            // the definition lacks are passed over.
            if (const auto* task = TaskOf(each); task != nullptr && task->Type == type) {
                each.Status = RecurringRewardProgressTask::RewardStatusType::Done;
            }
        }
        return true;
    });
}

}  // namespace zorna
