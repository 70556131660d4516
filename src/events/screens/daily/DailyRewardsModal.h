#pragma once

#include <QVariantList>

#include "api/staticdata/records/Catalogue.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class EventsController;
class EventsModel;
class ModalFactory;
class PlayerModel;
class ToolTipController;
class WaitableButton;

/// A new player's first seven days, with a gift each.
class DailyRewardsModal : public BaseModalWindow<DailyRewardsModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::WaitableButton* claimButton MEMBER m_claimButton)
    /// `StepFace` each, by the number of the day.
    Q_PROPERTY(QVariantList days MEMBER m_days NOTIFY Changed)
    Q_PROPERTY(int claimed MEMBER m_claimed NOTIFY Changed)
    /// The chosen day, from 1 to 7; 0 before anything is known.
    Q_PROPERTY(int day READ Day NOTIFY Changed)
    Q_PROPERTY(QString title MEMBER m_title NOTIFY Changed)
    /// The player has just received the gift in sight.
    Q_PROPERTY(bool received MEMBER m_isReceived NOTIFY Changed)

public:
    Q_INVOKABLE void OnRewardSelectionEvent(const QString& day);
    Q_INVOKABLE void ClaimRewardClicked();
    Q_INVOKABLE void OnInfoButtonClicked();

protected:
    void OnEnabled() override;

private:
    int Day() const;
    void SetupDailyRewards();
    void RefreshClaimButtonState();

    Service<EventsController> m_events{this};
    Service<const EventsModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    Service<ToolTipController> m_toasts{this};
    Service<ModalFactory> m_modals{this};
    WaitableButton* m_claimButton = nullptr;
    QVariantList m_days;
    QString m_title;
    int m_claimed = 0;
    bool m_isReceived = false;
    OnboardingRewardType m_selectedReward = OnboardingRewardType::Unknown;
};

}  // namespace zorna
