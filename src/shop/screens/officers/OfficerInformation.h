#pragma once

#include <QVariant>

#include "shop/records/OfficerOffer.h"
#include "shop/screens/officers/OfficerFace.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/navigation/drawer/Drawer.h"

namespace zorna {

class OfficersModel;
class Purchases;
class ShopController;
class ToolTipController;

/// The sheet of one officer: what he brings, and for how long he can be hired. It follows the offers as they change.
class OfficerInformation : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(OfficerInformationBase)
    Q_PROPERTY(zorna::Drawer* sheet MEMBER m_sheet)
    Q_PROPERTY(zorna::PriceButton* oneWeekButton MEMBER m_oneWeekButton)
    Q_PROPERTY(zorna::PriceButton* threeMonthsButton MEMBER m_threeMonthsButton)
    Q_PROPERTY(zorna::OfficerFace officer READ Officer NOTIFY Changed)
    Q_PROPERTY(QString description MEMBER m_description NOTIFY Changed)
    /// What the officer brings, `name` and `description` each.
    Q_PROPERTY(QVariantList benefits MEMBER m_benefits NOTIFY Changed)
    // Which periods the server offers
    Q_PROPERTY(bool hasOneWeek MEMBER m_hasOneWeek NOTIFY Changed)
    Q_PROPERTY(bool hasThreeMonths MEMBER m_hasThreeMonths NOTIFY Changed)

public:
    Q_INVOKABLE void Show(int officer);
    void Hide() { m_sheet->Close(); }

protected:
    void OnCreated() override;

private:
    OfficerFace Officer() const { return m_officer; }
    void InitializeInformation();
    void ShowOffer(PriceButton& button, ItemDuration duration, const char* caption, bool& isThere);
    void BuyOfficer(ItemDuration duration);
    std::string OfferName() const { return "officer " + std::to_string(m_shown); }

    Service<const OfficersModel> m_officers{this};
    Service<ShopController> m_shop{this};
    Service<Purchases> m_purchases{this};
    Service<ToolTipController> m_toasts{this};
    Drawer* m_sheet = nullptr;
    PriceButton* m_oneWeekButton = nullptr;
    PriceButton* m_threeMonthsButton = nullptr;
    int m_shown = 0;
    OfficerOffer m_offer;
    OfficerFace m_officer;
    QString m_description;
    QVariantList m_benefits;
    Subscription m_following;
    Lifetime m_lifetime;
    bool m_hasOneWeek = false;
    bool m_hasThreeMonths = false;
};

}  // namespace zorna
