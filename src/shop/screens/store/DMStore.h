#pragma once

#include <QVariant>

#include "shop/records/PurchasableItems.h"
#include "ui/navigation/panels/FullGameHeaderSubPanel.h"

namespace zorna {

class IConfigurationProvider;
class IPanelControl;
class LoadedList;
class ModalFactory;
class StoreController;
class StoreModel;

/// Sells Dide Zizara for money, the cheapest first.
class DMStore : public FullGameHeaderSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    /// `ProductFace` each.
    Q_PROPERTY(QVariantList products MEMBER m_faces NOTIFY Changed)
    /// The product that is being bought; no other can be meanwhile.
    Q_PROPERTY(QString buying MEMBER m_buying NOTIFY Changed)
    /// The product that catches the eye.
    Q_PROPERTY(QString animatedProduct MEMBER m_animatedProduct NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void OnClickedPurchaseItem(const QString& id);
    Q_INVOKABLE void OnCloseClicked();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void InitializePurchasables();
    void Buy(const PurchasableItem& shown);
    void EndTransaction();

    Service<StoreController> m_store{this};
    Service<const StoreModel> m_model{this};
    Service<const IConfigurationProvider> m_configuration{this};
    Service<ModalFactory> m_modals{this};
    Service<IPanelControl> m_panels{this};
    LoadedList* m_list = nullptr;
    PurchasableItems m_products;
    QVariantList m_faces;
    QString m_buying;
    QString m_animatedProduct;
    Lifetime m_lifetime;
};

}  // namespace zorna
