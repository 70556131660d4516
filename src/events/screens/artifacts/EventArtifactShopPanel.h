#pragma once

#include <QVariantList>

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class ArtifactShopEventModel;
class EventsController;
class EventsModel;
class OfficersModel;
class ToolTipController;
namespace ArtifactShop {
struct Reward;
}

/// Where the artifacts of an event are spent: tier after tier, one reward each.
class EventArtifactShopPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString artifacts MEMBER m_artifacts NOTIFY Changed)
    Q_PROPERTY(QString maxArtifacts MEMBER m_maxArtifacts NOTIFY Changed)
    Q_PROPERTY(double share MEMBER m_share NOTIFY Changed)
    Q_PROPERTY(QString discoveries MEMBER m_discoveries NOTIFY Changed)
    Q_PROPERTY(QString bonus MEMBER m_bonus NOTIFY Changed)
    /// `StepFace` each, by the tier's id.
    Q_PROPERTY(QVariantList tiers MEMBER m_tiers NOTIFY Changed)
    Q_PROPERTY(QString tier READ Tier NOTIFY Changed)
    Q_PROPERTY(int tierNumber MEMBER m_tierNumber NOTIFY Changed)
    /// The rewards of the chosen tier: `{image, name, text, price, canBuy, label, claimed}` each. One that is no longer
    /// to be had has no `label`.
    Q_PROPERTY(QVariantList rewards MEMBER m_rewards NOTIFY Changed)
    /// What all five officers would bring: `{image, name, label}`, or nothing.
    Q_PROPERTY(QVariantMap extra MEMBER m_extra NOTIFY Changed)
    Q_PROPERTY(bool hasAllOfficers READ HasAllOfficers NOTIFY Changed)
    /// The reward whose sheet is open; -1 for none.
    Q_PROPERTY(int opened MEMBER m_opened NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void SelectTab(const QString& tier);
    Q_INVOKABLE void Open(int reward);
    Q_INVOKABLE void BuyItem(int reward);
    Q_INVOKABLE void Hire();

signals:
    /// The player wants to know what this event is.
    void asked();  // NOLINT(readability-identifier-naming)

protected:
    void OnEnabled() override;

private:
    QString Tier() const { return QString::number(m_tier); }
    bool HasAllOfficers() const;
    void UpdateTiers();
    void ShowAll();
    QVariantMap FaceOf(const ArtifactShop::Reward& reward) const;

    Service<EventsController> m_events{this};
    Service<const EventsModel> m_model{this};
    Service<const ArtifactShopEventModel> m_event{this};
    Service<const OfficersModel> m_officers{this};
    Service<ToolTipController> m_toasts{this};
    QString m_artifacts;
    QString m_maxArtifacts;
    QString m_discoveries;
    QString m_bonus;
    QVariantList m_tiers;
    QVariantList m_rewards;
    QVariantMap m_extra;
    std::int64_t m_tier = 0;
    int m_tierNumber = 0;
    double m_share = 0;
    int m_opened = -1;
};

}  // namespace zorna
