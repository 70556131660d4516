#include "events/screens/daily/DailyRewardsModal.h"

#include <algorithm>
#include <array>
#include <bit>

#include "core/collections/Texts.h"
#include "core/enums/Shop.h"
#include "core/formatting/Markup.h"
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

int NumberOf(OnboardingRewardType day) { return std::bit_width(static_cast<unsigned>(day)); }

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
    for (const auto& [day, state] : days) {
        const auto step = state == Done        ? StepFace::State::Done
                          : state == Claimable ? StepFace::State::Claimable
                                               : StepFace::State::Locked;
        m_days.append(QVariant::fromValue(StepFace(std::to_string(NumberOf(day)), step)));
    }
    m_claimed = static_cast<int>(std::ranges::count(days, Done, &OnboardingRewardState::StateType));
    RefreshClaimButtonState();
}

void DailyRewardsModal::RefreshClaimButtonState() {
    const auto days = m_model->OnboardingRewards()->value_or(OnboardingRewards());
    const auto selected = std::ranges::find(days, m_selectedReward, &OnboardingRewardState::RewardType);
    const auto state = selected != days.end() ? selected->StateType : Unknown;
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
    if (!m_claimButton->IsBusy()) {
        m_selectedReward = static_cast<OnboardingRewardType>(1 << (day.toInt() - 1));
        m_isReceived = false;
        RefreshClaimButtonState();
    }
}

void DailyRewardsModal::ClaimRewardClicked() {
    BusyUntil(*m_claimButton, m_events->ClaimOnboardingReward(m_selectedReward),
        [this](const OnboardingRewardsResponse& result) {
            m_isReceived = result.IsSuccess();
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
    const std::string name = EscapeMarkup(m_player->Name()->NameWithoutFlag());
    modal->SetHeader(reward->Title).SetContent(ReplaceAll(reward->Description, std::array{Replacement("%s", name)}));
    modal->Show();
}

}  // namespace zorna

#include "moc_DailyRewardsModal.cpp"
