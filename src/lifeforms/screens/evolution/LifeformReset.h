#pragma once

#include <QVariantList>

#include "lifeforms/records/LifeformResearch.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class LifeformController;
class PriceButton;
class Purchases;

/// Choosing the technologies of a tier anew, or taking that back.
class LifeformReset : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(LifeformResetBase)
    Q_PROPERTY(zorna::PriceButton* resetFree MEMBER m_resetFree)
    Q_PROPERTY(zorna::PriceButton* resetWithDm MEMBER m_resetWithDm)
    Q_PROPERTY(zorna::PriceButton* restore MEMBER m_restore)
    Q_PROPERTY(int tier READ Tier NOTIFY Changed)
    /// The technologies that can come back, `TechnologyLine` each.
    Q_PROPERTY(QVariantList technologies MEMBER m_technologies NOTIFY Changed)
    /// How long the technologies can come back, in words.
    Q_PROPERTY(QString until MEMBER m_until NOTIFY Changed)
    Q_PROPERTY(bool hasPrice MEMBER m_hasPrice NOTIFY Changed)

public:
    void Show(const LifeformResearchTier& tier);

protected:
    void OnCreated() override;

private:
    int Tier() const { return static_cast<int>(m_tier); }
    void Reset(const std::optional<Cost>& price);
    void Restore();

    Service<LifeformController> m_lifeforms{this};
    Service<Purchases> m_purchases{this};
    PriceButton* m_resetFree = nullptr;
    PriceButton* m_resetWithDm = nullptr;
    PriceButton* m_restore = nullptr;
    LifeformTierTypes m_tier = LifeformTierTypes::Unknown;
    QVariantList m_technologies;
    QString m_until;
    bool m_hasPrice = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
