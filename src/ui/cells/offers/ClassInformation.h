#pragma once

#include "player/records/ClassActivation.h"
#include "ui/cells/offers/PriceButton.h"

namespace zorna {

class ClassController;
class IPanelControl;
class PlayerModel;
class Purchases;
class ShopController;
class StaticData;
struct CharacterClassModel;
namespace Static {
struct CharacterClass;
}

/// The page of one of the player's classes: what it brings, and the way to switch it that the server offers now. The
/// same page takes the next answer of the server.
class ClassInformation : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ClassInformationBase)
    Q_PROPERTY(zorna::PriceButton* button MEMBER m_button)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    /// The first effects of the class, for which the page has room.
    Q_PROPERTY(QStringList effects MEMBER m_effects NOTIFY Changed)
    Q_PROPERTY(QStringList allEffects MEMBER m_allEffects NOTIFY Changed)
    /// The technology that only this class can build.
    Q_PROPERTY(QString technologyName MEMBER m_technologyName NOTIFY Changed)
    Q_PROPERTY(QString technologyText MEMBER m_technologyText NOTIFY Changed)
    Q_PROPERTY(QString technologySprite MEMBER m_technologySprite NOTIFY Changed)
    Q_PROPERTY(bool active MEMBER m_isActive NOTIFY Changed)
    Q_PROPERTY(bool compact MEMBER m_isCompact NOTIFY Changed)
    Q_PROPERTY(bool canSwitch MEMBER m_canSwitch NOTIFY Changed)
    Q_PROPERTY(bool deactivates MEMBER m_deactivates NOTIFY Changed)

public:
    void SetData(const ClassActivation& data);

    /// The class that the page shows.
    PlayerClassTypes GetClassActivationType() const { return m_data.ClassId; }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void ShowData();
    void ShowClass(const Static::CharacterClass& known);
    void OnBuyButtonClicked();
    void SwitchClass(const ClassActivationMethod& method);

    Service<const StaticData> m_staticData{this};
    Service<const CharacterClassModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    Service<ClassController> m_classes{this};
    Service<ShopController> m_shop{this};
    Service<Purchases> m_purchases{this};
    Service<IPanelControl> m_panels{this};
    PriceButton* m_button = nullptr;
    ClassActivation m_data;
    QString m_name;
    QString m_sprite;
    QStringList m_effects;
    QStringList m_allEffects;
    QString m_technologyName;
    QString m_technologyText;
    QString m_technologySprite;
    Lifetime m_lifetime;
    bool m_isActive = false;
    bool m_isCompact = false;
    bool m_canSwitch = false;
    bool m_deactivates = false;
};

}  // namespace zorna
