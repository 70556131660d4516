#include "merchants/screens/auctioneer/AuctioneerMerchant.h"

#include <algorithm>

#include "core/enums/panels/EventsPanels.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "events/controllers/EventsController.h"
#include "events/models/EventsModel.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void AuctioneerMerchant::OnEnabled() {
    m_hasBid = false;
    // The player's tasks may arrive only after this screen has opened.
    WhenAny(m_model->ActiveServerEvents(), m_model->RecurringRewardProgress())
        .Subscribe([this](Unit) { CheckCompleteAuctioneerTask(); })
        .WhileEnabled(this);
}

void AuctioneerMerchant::OnDisabled() { ShowFinished(""); }

void AuctioneerMerchant::CheckCompleteAuctioneerTask() {
    const auto& rewards = m_model->RecurringRewards().Value();
    const auto& progress = m_model->RecurringRewardProgress().Value();
    if (m_hasBid || !m_model->IsEventRunning(InGameEventType::RecurringRewardSystem) || !rewards || !progress) {
        return;
    }
    const auto task =
        std::ranges::find(rewards->Tasks, RecurringTaskType::BetOnAuctioneerItem, &RecurringRewardsTask::Type);
    const bool isActive = task != rewards->Tasks.end() && std::ranges::any_of(progress->Tasks, [&](const auto& each) {
        return each.Id == task->Id && each.Status == RecurringRewardProgressTask::RewardStatusType::Active;
    });
    if (!isActive) {
        return;
    }
    m_hasBid = true;
    m_events->PostAuctioneerBid()
        .SubscribeOnce([this, title = task->Title()](const ClaimRewardResponse& accepted) {
            if (accepted.IsSuccess()) {
                ShowFinished(QString::fromStdString(WordTables::Text(title.Key, title.Parameters)));
            }
        })
        .WhileEnabled(this);
}

void AuctioneerMerchant::ShowFinished(const QString& task) {
    m_finishedTask = task;
    emit Changed();
}

void AuctioneerMerchant::ShowRewards() { m_panels->GoTo(Game_Event_Recurring_Rewards); }

}  // namespace zorna

#include "moc_AuctioneerMerchant.cpp"
