#pragma once

#include <QVariantList>

#include "core/streams/Subscription.h"
#include "core/time/Clock.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class EventsController;
class EventsModel;
class OfficersModel;
class ToolTipController;
class WaitableButton;
struct RecurringRewardsReward;

/// The event with daily tasks: what there is to do today, and the rewards that its tritium opens.
class RecurringRewardsPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::WaitableButton* claimButton MEMBER m_claimButton)
    /// True when there is something to show, or when loading it has failed.
    Q_PROPERTY(bool known MEMBER m_isKnown NOTIFY Changed)
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)
    Q_PROPERTY(bool showsTasks MEMBER m_showsTasks NOTIFY Changed)
    Q_PROPERTY(QString tritium MEMBER m_tritium NOTIFY Changed)
    Q_PROPERTY(int claimable READ Claimable NOTIFY Changed)
    /// When there are new tasks.
    Q_PROPERTY(zorna::TimePoint endOfDay MEMBER m_endOfDay NOTIFY Changed)
    Q_PROPERTY(bool isOver MEMBER m_isOver NOTIFY Changed)
    /// The event ends with the current day.
    Q_PROPERTY(bool isLastDay MEMBER m_isLastDay NOTIFY Changed)
    /// `{sprite, title, text, tritium, done}` each.
    Q_PROPERTY(QVariantList tasks MEMBER m_tasks NOTIFY Changed)
    /// `StepFace` each, by the tier's id.
    Q_PROPERTY(QVariantList tiers MEMBER m_tiers NOTIFY Changed)
    Q_PROPERTY(QString tier READ Tier NOTIFY Changed)
    /// How many tiers are reached.
    Q_PROPERTY(int reached MEMBER m_reached NOTIFY Changed)
    Q_PROPERTY(int tierNumber MEMBER m_tierNumber NOTIFY Changed)
    /// The rewards of the chosen tier, `{id, face, claimed}` each.
    Q_PROPERTY(QVariantList rewards MEMBER m_rewards NOTIFY Changed)
    /// The rewards that come on top for players who have all officers.
    Q_PROPERTY(QVariantList extras MEMBER m_extras NOTIFY Changed)
    Q_PROPERTY(double chosen READ Chosen NOTIFY Changed)
    Q_PROPERTY(bool isTierDone MEMBER m_isTierDone NOTIFY Changed)
    Q_PROPERTY(bool hasAllOfficers READ HasAllOfficers NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void Reload();
    Q_INVOKABLE void ToggleTaskOverview(bool isTaskListShown);
    Q_INVOKABLE void SelectTab(const QString& tier);
    Q_INVOKABLE void Choose(double reward);
    Q_INVOKABLE void ClaimTaskReward();
    Q_INVOKABLE void OnHireOfficerClicked();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    int Claimable() const;
    QString Tier() const { return QString::number(m_tier); }
    double Chosen() const { return static_cast<double>(m_chosen); }
    bool HasAllOfficers() const;
    void ShowAll();
    void WaitForNextDay();
    void ShowTasks();
    void ShowTiers();
    void ShowRewards();
    const RecurringRewardsReward* ChosenReward() const;
    void OnTimerTotalFinished();

    Service<EventsController> m_events{this};
    Service<const EventsModel> m_model{this};
    Service<const OfficersModel> m_officers{this};
    Service<ToolTipController> m_toasts{this};
    WaitableButton* m_claimButton = nullptr;
    QString m_tritium;
    TimePoint m_endOfDay;
    QVariantList m_tasks;
    QVariantList m_tiers;
    QVariantList m_rewards;
    QVariantList m_extras;
    /// The ids of the tier and of the reward that the player has chosen; 0 for none.
    std::int64_t m_tier = 0;
    int m_tierNumber = 0;
    std::int64_t m_chosen = 0;
    int m_reached = 0;
    bool m_isKnown = false;
    bool m_hasFailed = false;
    bool m_showsTasks = true;
    bool m_isOver = false;
    bool m_isLastDay = false;
    bool m_isTierDone = false;
    Subscription m_nextDay;
};

}  // namespace zorna
