#include "merchants/screens/auctioneer/AuctioneerMerchant.h"

#include "merchants/models/IAuctioneerTask.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {
const Injects<AuctioneerMerchant> kInjects;
}

void AuctioneerMerchant::OnEnabled() {
    BaseSubPanel::OnEnabled();
    CheckCompleteAuctioneerTask();
}

void AuctioneerMerchant::OnDisabled() {
    ShowFinished("");
    BaseSubPanel::OnDisabled();
}

void AuctioneerMerchant::CheckCompleteAuctioneerTask() {
    IAuctioneerTask* tasks = IAuctioneerTask::FindCurrent();
    const auto task = tasks != nullptr ? tasks->WaitingTask() : std::nullopt;
    if (!task) {
        return;
    }
    tasks->PostAuctioneerBid()
        .SubscribeOnce([this, task](const SuccessOrError<>& accepted) {
            if (accepted.IsSuccess()) {
                ShowFinished(QString::fromStdString(*task));
            }
        })
        .WhileEnabled(this);
}

void AuctioneerMerchant::ShowFinished(const QString& task) {
    m_finishedTask = task;
    emit Changed();
}

void AuctioneerMerchant::ShowRewards() { m_panels->GoTo(PanelEnum::Game_Event_Recurring_Rewards); }

}  // namespace zorna

#include "moc_AuctioneerMerchant.cpp"
