#pragma once

#include <QStringList>

#include "alliance/records/AllianceClasses.h"
#include "ui/cells/offers/PriceButton.h"

namespace zorna {

class AllianceController;
class Purchases;
class ShopController;
class StaticData;

/// The page of one of the alliance's classes: what it brings, and the way to switch it that the server offers now. The
/// same page takes the next answer of the server.
class AllianceClassInformation : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(AllianceClassInformationBase)
    Q_PROPERTY(zorna::PriceButton* button MEMBER m_button)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(QStringList effects MEMBER m_effects NOTIFY Changed)
    /// The alliance has this class, and can put it down.
    Q_PROPERTY(bool active MEMBER m_isActive NOTIFY Changed)
    Q_PROPERTY(bool canSwitch MEMBER m_canSwitch NOTIFY Changed)

public:
    void SetData(const AllianceClassOffer& data);

protected:
    void OnCreated() override;

private:
    void Show();
    void Switch();

    Service<const StaticData> m_staticData{this};
    Service<AllianceController> m_alliances{this};
    Service<ShopController> m_shop{this};
    Service<Purchases> m_purchases{this};
    PriceButton* m_button = nullptr;
    AllianceClassOffer m_data;
    QString m_name;
    QString m_sprite;
    QStringList m_effects;
    Lifetime m_lifetime;
    bool m_isActive = false;
    bool m_canSwitch = false;
};

}  // namespace zorna
