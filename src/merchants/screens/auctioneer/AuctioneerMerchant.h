#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class EventsController;
class EventsModel;
class IPanelControl;

/// The auctioneer's screen. Some of the player's tasks ask for a visit here.
class AuctioneerMerchant : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    /// The task that this visit has finished; empty if there is none.
    Q_PROPERTY(QString finishedTask MEMBER m_finishedTask NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override { ShowBasicHeader(header, {"Merchant.Auctioneer.Name"}); }

    Q_INVOKABLE void ShowRewards();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void CheckCompleteAuctioneerTask();
    void ShowFinished(const QString& task);

    Service<IPanelControl> m_panels{this};
    Service<EventsController> m_events{this};
    Service<const EventsModel> m_model{this};
    QString m_finishedTask;
    bool m_hasBid = false;
};

}  // namespace zorna
