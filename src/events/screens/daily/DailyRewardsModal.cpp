#include "events/screens/daily/DailyRewardsModal.h"

#include <algorithm>
#include <array>
#include <bit>

#include "core/collections/Texts.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Shop.h"
#include "events/controllers/EventsController.h"
#include "events/models/EventsModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/lists/StepFace.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/modals/GenericInfoTextModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using enum TaskCompletionStateType;

constexpr int kDays = 7;

OnboardingRewardType DayOf(int number) { return static_cast<OnboardingRewardType>(1 << (number - 1)); }
int NumberOf(OnboardingRewardType day) { return std::bit_width(static_cast<unsigned>(day)); }

/// A day that the server does not list is still to come.
TaskCompletionStateType StateOf(OnboardingRewardType day, const OnboardingRewards& days) {
    const auto known = std::ranges::find(days, day, &OnboardingRewardState::RewardType);
    return known != days.end() ? known->StateType : NotDone;
}

}  // namespace

void DailyRewardsModal::OnEnabled() {
    m_model->OnboardingRewards().Subscribe([this](const auto&) { SetupDailyRewards(); }).WhileEnabled(this);
}

int DailyRewardsModal::Day() const { return NumberOf(m_selectedReward); }

void DailyRewardsModal::SetupDailyRewards() {
    const auto days = m_model->OnboardingRewards()->value_or(OnboardingRewards());
    const auto claimable = std::ranges::find(days, Claimable, &OnboardingRewardState::StateType);
    if (claimable != days.end()) {
        m_selectedReward = claimable->RewardType;
    } else if (m_selectedReward == OnboardingRewardType::Unknown && !days.empty()) {
        m_selectedReward = days.front().RewardType;
    }
    m_days.clear();
    for (int number = 1; number <= kDays; ++number) {
        const OnboardingRewardType day = DayOf(number);
        const auto state = StateOf(day, days);
        const auto step = state == Done        ? StepFace::State::Done
                          : state == Claimable ? StepFace::State::Claimable
                                               : StepFace::State::Locked;
        m_days.append(
            QVariant::fromValue(StepFace(std::to_string(number), step, Localize(day, {std::int64_t{number}}))));
    }
    m_claimed = static_cast<int>(std::ranges::count(days, Done, &OnboardingRewardState::StateType));
    RefreshClaimButtonState();
}

void DailyRewardsModal::RefreshClaimButtonState() {
    const auto days = m_model->OnboardingRewards()->value_or(OnboardingRewards());
    const auto state = m_selectedReward != OnboardingRewardType::Unknown ? StateOf(m_selectedReward, days) : Unknown;
    m_claimButton->SetInteractable(state == Claimable);
    if (state == NotDone || state == Claimable || state == Done) {
        const char* const caption =
            state == Done        ? "General.Claimed"
            : state == Claimable ? "Tutorial.General.ClaimReward"
                                 : "LOCA_ACHIEVEMENT_MISSING";
        m_claimButton->Localize(caption);
        m_claimButton->SetReason({caption});
    }
    const auto* reward = m_model->StaticReward(m_selectedReward);
    m_title = reward != nullptr ? ToText(reward->Title) : QString();
    emit Changed();
}

void DailyRewardsModal::OnRewardSelectionEvent(const QString& day) {
    m_selectedReward = DayOf(day.toInt());
    m_isReceived = false;
    RefreshClaimButtonState();
}

void DailyRewardsModal::ClaimRewardClicked() {
    BusyUntil(*m_claimButton, m_events->ClaimOnboardingReward(m_selectedReward),
        [this, day = m_selectedReward](const OnboardingRewardsResponse& result) {
            m_isReceived = result.IsSuccess() && day == m_selectedReward;
            RefreshClaimButtonState();
            if (!result.IsSuccess()) {
                m_toasts->ShowError(result);
            }
        })
        .WhileEnabled(this);
}

void DailyRewardsModal::OnInfoButtonClicked() {
    const auto* reward = m_model->StaticReward(m_selectedReward);
    auto* modal = reward != nullptr ? m_modals->Create<GenericInfoTextModal>() : nullptr;
    if (modal == nullptr) {
        return;
    }
    const std::string name = m_player->Name()->ToString();
    modal->SetHeader(reward->Title).SetContent(ReplaceAll(reward->Description, std::array{Replacement("%s", name)}));
    modal->Show();
}

}  // namespace zorna

#include "moc_DailyRewardsModal.cpp"
