#pragma once

#include <QVariantList>

#include "planet/records/Lifeforms.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class IPanelControl;
class LifeformController;
class LifeformsModel;
class PlanetModel;
class PriceButton;
class Purchases;
class StaticData;

/// The page of a lifeform that the player has discovered: what it is, what it knows, and the way to let it live on the
/// current planet.
class LifeformPage : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(LifeformPageBase)
    Q_PROPERTY(zorna::PriceButton* button MEMBER m_button)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(QString description MEMBER m_description NOTIFY Changed)
    Q_PROPERTY(QString level MEMBER m_level NOTIFY Changed)
    /// How far the lifeform is on the way to its next level, from 0 to 1.
    Q_PROPERTY(double experience MEMBER m_experience NOTIFY Changed)
    Q_PROPERTY(QString bonus MEMBER m_bonus NOTIFY Changed)
    /// `TechnologyLine` each.
    Q_PROPERTY(QVariantList buildings MEMBER m_buildings NOTIFY Changed)
    Q_PROPERTY(QVariantList research MEMBER m_research NOTIFY Changed)
    /// This lifeform lives on the current planet.
    Q_PROPERTY(bool active MEMBER m_isActive NOTIFY Changed)
    /// No other lifeform lives on the current planet.
    Q_PROPERTY(bool canChange MEMBER m_canChange NOTIFY Changed)

public:
    void SetData(const Lifeform& lifeform);

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void ShowLifeform();
    void FollowPlanet(LifeformTypes living);
    void ChangePlanet();

    Service<const LifeformsModel> m_lifeforms{this};
    Service<const StaticData> m_staticData{this};
    Service<const PlanetModel> m_planet{this};
    Service<LifeformController> m_controller{this};
    Service<Purchases> m_purchases{this};
    Service<IPanelControl> m_panels{this};
    PriceButton* m_button = nullptr;
    Lifeform m_lifeform;
    QString m_name;
    QString m_sprite;
    QString m_description;
    QString m_level;
    double m_experience = 0;
    QString m_bonus;
    QVariantList m_buildings;
    QVariantList m_research;
    bool m_isActive = false;
    bool m_canChange = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
