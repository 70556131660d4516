#include "events/screens/recurring/RecurringRewardsPanel.h"

#include <algorithm>

#include "api/staticdata/records/StaticOfficer.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Resources.h"
#include "core/enums/Shop.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/DurationOf.h"
#include "core/time/ServerDateTime.h"
#include "core/time/TimerWithFocus.h"
#include "events/controllers/EventsController.h"
#include "events/models/EventsModel.h"
#include "shop/models/OfficersModel.h"
#include "ui/cells/lists/StepFace.h"
#include "ui/cells/numbers/RewardFace.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

QString Words(const Localizable& text) { return ToText(ILocalizationProvider::Current().Localize(text)); }

RewardFace FaceOf(const RecurringRewardsReward& reward) {
    switch (reward.RewardType) {
        case RewardType::Resources:
            return reward.Resources.empty() ? RewardFace()
                                            : RewardFace(reward.Resources[0].ResourceType, reward.Resources[0].Amount);
        case RewardType::Technology:
            return !reward.Technology ? RewardFace()
                   : reward.Technology->IsLevelTechnology()
                       ? RewardFace::OfMoreLevels(*reward.Technology, reward.Level)
                       : RewardFace(*reward.Technology, reward.Amount);
        case RewardType::Item:
            return reward.Item ? RewardFace(*reward.Item, reward.Amount) : RewardFace();
        case RewardType::Officer:
            return reward.Officer ? RewardFace(reward.Officer->Type(), DurationOf<std::chrono::days>(reward.Days))
                                  : RewardFace();
        default:
            return {};
    }
}

/// "3 × Battleship", "40,000 Metal", "Metal mine +2 levels"
TextParameters WordsOf(const RecurringRewardsReward& reward) {
    const RewardFace face = FaceOf(reward);
    const std::string amount = face.Amount.toStdString();
    const std::string name = face.Name.toStdString();
    if (reward.Technology != nullptr && reward.Technology->IsLevelTechnology()) {
        return {name, amount};
    }
    const bool isCounted = reward.RewardType == RewardType::Item || reward.Technology != nullptr;
    return {amount + (isCounted ? " ×" : ""), name};
}

}  // namespace

void RecurringRewardsPanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"LOCA_UNIVERSE_REWARD_HEADING"});
}

void RecurringRewardsPanel::OnEnabled() {
    // A player who comes by a link may be here before the server has told which events run.
    m_model->ActiveEventsResponse.NotNull()
        .Subscribe([this](const auto&) {
            if (!m_model->IsEventRunning(InGameEventType::RecurringRewardSystem)) {
                Panels().GoOn({GetPanelType()}, PanelEnum::Game_HomePlanet_Overview_HomeWorld);
            }
        })
        .WhileEnabled(this);
    WhenAny(m_model->RecurringRewards(), m_model->RecurringRewardProgress(), m_officers->OnDuty())
        .Subscribe([this](Unit) { ShowAll(); })
        .WhileEnabled(this);
    Reload();
}

void RecurringRewardsPanel::Reload() {
    m_hasFailed = false;
    emit Changed();
    FirstOrNone(m_events->UpdateEvents())
        .Subscribe([this](const auto&) {
            m_hasFailed = !m_isKnown;
            emit Changed();
        })
        .WhileEnabled(this);
}

void RecurringRewardsPanel::OnDisabled() {
    m_showsTasks = true;
    m_nextDay.Dispose();
}

int RecurringRewardsPanel::Claimable() const {
    return m_model != nullptr && !m_isOver ? m_model->ClaimableRecurringRewardsCount().Value() : 0;
}
bool RecurringRewardsPanel::HasAllOfficers() const { return m_officers != nullptr && m_officers->HasAllOfficers(); }

void RecurringRewardsPanel::ShowAll() {
    const auto& definition = m_model->RecurringRewards().Value();
    const auto& progress = m_model->RecurringRewardProgress().Value();
    m_isKnown = definition && progress;
    if (m_isKnown) {
        m_tritium = ToText(progress->CurrentTritium);
        m_isOver = m_model->IsRecurringRewardsEventOver();
        m_isLastDay = definition->EndTime <= definition->EndOfDay();
        m_endOfDay = std::min(definition->EndOfDay(), definition->EndTime);
        WaitForNextDay();
        ShowTasks();
        ShowTiers();
        ShowRewards();
    }
    emit Changed();
}

void RecurringRewardsPanel::WaitForNextDay() {
    m_nextDay.Dispose();
    if (const Milliseconds left = m_endOfDay - ServerDateTime::UtcNow(); left > Milliseconds::zero()) {
        m_nextDay =
            TimerWithFocus(left, Milliseconds::zero()).Subscribe([this](std::int64_t) { OnTimerTotalFinished(); });
    }
}

/// Shows the tasks of the day, the easiest ones first.
void RecurringRewardsPanel::ShowTasks() {
    struct Shown {
        const RecurringRewardsTask* Task;
        bool IsDone;
    };
    std::vector<Shown> shown;
    for (const RecurringRewardProgressTask& each : m_model->RecurringRewardProgress().Value()->Tasks) {
        if (const RecurringRewardsTask* task = m_model->TaskOf(each)) {
            shown.push_back({task, each.Status == RecurringRewardProgressTask::RewardStatusType::Done});
        }
    }
    std::ranges::stable_sort(shown, {}, [](const Shown& each) { return each.Task->Tritium; });
    m_tasks.clear();
    for (const auto& [task, isDone] : shown) {
        m_tasks.append(QVariantMap{{"sprite", ToText(GetSpriteName(task->Type))}, {"title", Words(task->Title())},
            {"text", Words(task->Description())}, {"tritium", ToText(task->Tritium)}, {"done", isDone}});
    }
}

void RecurringRewardsPanel::ShowTiers() {
    const auto& tiers = m_model->RecurringRewards().Value()->Tiers;
    const RecurringRewardProgress& progress = *m_model->RecurringRewardProgress().Value();
    const auto isOpen = [&](const RecurringRewardsTier& tier) {
        return m_model->IsTierClaimable(tier) && !progress.HasClaimed(tier.Id);
    };
    if (std::ranges::count(tiers, m_tier, &RecurringRewardsTier::Id) == 0) {
        const auto current = std::ranges::find(tiers, progress.CurrentTier, &RecurringRewardsTier::Id);
        // A player who has reached no tier yet has no current one.
        m_tier = current != tiers.end() ? current->Id : !tiers.empty() ? tiers.front().Id : 0;
    }
    m_tiers.clear();
    m_reached = 0;
    for (const RecurringRewardsTier& tier : tiers) {
        const bool isDone = progress.HasClaimed(tier.Id);
        const auto state = isDone         ? StepFace::State::Done
                           : isOpen(tier) ? StepFace::State::Claimable
                                          : StepFace::State::Open;
        m_reached += progress.CurrentTritium >= tier.TritiumAmount ? 1 : 0;
        m_tiers.append(
            QVariant::fromValue(StepFace(std::to_string(tier.Id), state, ToStringWithCulture(tier.TritiumAmount))));
        if (tier.Id == m_tier) {
            m_tierNumber = static_cast<int>(m_tiers.size());
        }
    }
}

void RecurringRewardsPanel::ShowRewards() {
    const RecurringRewards& definition = *m_model->RecurringRewards().Value();
    const RecurringRewardProgress& progress = *m_model->RecurringRewardProgress().Value();
    const auto* finished = progress.Finished(m_tier);
    m_isTierDone = progress.HasClaimed(m_tier);
    m_rewards.clear();
    m_extras.clear();
    bool isChosenHere = false;
    for (const RecurringRewardsReward& reward : definition.Rewards) {
        if (reward.Tier != m_tier) {
            continue;
        }
        RewardFace shown = FaceOf(reward);
        if (shown == RewardFace()) {
            // The player can also claim what this version does not know yet.
            shown.Sprite = "rewards";
            shown.Name = Words({"LOCA_UNKNOWN_ERROR_TITLE"});
        }
        const QVariant face = QVariant::fromValue(shown);
        if (reward.SpecialReward) {
            m_extras.append(face);
        } else {
            isChosenHere = isChosenHere || reward.Id == m_chosen;
            const bool isClaimed = finished != nullptr && finished->ClaimedReward == reward.Id;
            m_rewards.append(
                QVariantMap{{"id", static_cast<double>(reward.Id)}, {"face", face}, {"claimed", isClaimed}});
        }
    }
    if (!isChosenHere || m_isTierDone) {
        m_chosen = 0;
    }
    const auto tier = std::ranges::find(definition.Tiers, m_tier, &RecurringRewardsTier::Id);
    const bool isReached = tier != definition.Tiers.end() && m_model->IsTierClaimable(*tier);
    const RecurringRewardsReward* chosen = ChosenReward();
    m_claimButton->ToggleVisibility(!m_isTierDone);
    m_claimButton->SetInteractable(isReached && chosen != nullptr);
    const char* missing = m_isOver ? "Generic.EventOver" : isReached ? "Events.ChooseFirst" : "Events.NotReached";
    m_claimButton->SetReason({missing});
    if (chosen != nullptr) {
        const bool isKnown = FaceOf(*chosen) != RewardFace();
        m_claimButton->Localize(isKnown ? "Events.Claim" : "Tutorial.General.ClaimReward", WordsOf(*chosen));
    } else {
        m_claimButton->Localize(missing);
    }
}

const RecurringRewardsReward* RecurringRewardsPanel::ChosenReward() const {
    const auto& rewards = m_model->RecurringRewards().Value()->Rewards;
    const auto chosen = std::ranges::find_if(rewards,
        [this](const RecurringRewardsReward& reward) { return reward.Id == m_chosen && reward.Tier == m_tier; });
    return chosen != rewards.end() ? &*chosen : nullptr;
}

void RecurringRewardsPanel::ToggleTaskOverview(bool isTaskListShown) {
    m_showsTasks = isTaskListShown;
    // Screen readers begin the other page, also when the button that leads there has gone.
    Foothold::GoOnIn(*this);
    // The rewards open with the tier that the player has reached.
    m_tier = 0;
    ShowAll();
}

void RecurringRewardsPanel::SelectTab(const QString& tier) {
    m_tier = tier.toLongLong();
    m_chosen = 0;
    ShowAll();
}

void RecurringRewardsPanel::Choose(double reward) {
    if (!m_isTierDone && !m_claimButton->IsBusy()) {
        m_chosen = static_cast<std::int64_t>(reward);
        ShowAll();
    }
}

void RecurringRewardsPanel::ClaimTaskReward() {
    const RecurringRewardsReward* reward = ChosenReward();
    if (reward == nullptr) {
        return;
    }
    BusyUntil(*m_claimButton, m_events->PostClaimRecurringReward(*reward), [this](const ClaimRewardResponse& result) {
        if (result.IsSuccess()) {
            // The sign on the reward is only for the eye.
            SayAtOnce(*m_claimButton, QString::fromStdString(WordTables::Text("General.Claimed")));
        } else {
            m_toasts->ShowError(result);
        }
    }).WhileEnabled(this);
}

void RecurringRewardsPanel::OnHireOfficerClicked() { Panels().GoTo(Game_HomePlanet_Overview_Officers); }

void RecurringRewardsPanel::OnTimerTotalFinished() {
    if (m_model->IsRecurringRewardsEventOver()) {
        ShowAll();
    } else {
        m_events->UpdateEvents();
    }
}

}  // namespace zorna

#include "moc_RecurringRewardsPanel.cpp"
