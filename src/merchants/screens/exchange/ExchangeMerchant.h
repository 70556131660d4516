#pragma once

#include <QVariantList>

#include "merchants/records/MerchantResponses.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class ExchangeMerchantViewModel;
class MerchantController;
class MerchantModel;
class ModalFactory;
class PlayerModel;
class PriceButton;
class Purchases;
class ResourcesModel;
class ToolTipController;
class WaitableButton;

/// The merchant who takes one resource for the others. The storages show what a trade would change, and a tap on one
/// calls a merchant who takes that.
class ExchangeMerchant : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ExchangeMerchantBase)
    Q_PROPERTY(zorna::PriceButton* rerollButton MEMBER m_rerollButton)
    Q_PROPERTY(zorna::WaitableButton* exchangeButton MEMBER m_exchangeButton)
    /// `StorageFace` each: metal, crystal and deuterium.
    Q_PROPERTY(QVariantList storages MEMBER m_storages NOTIFY Changed)
    /// The index of the storage whose resource the merchant takes; -1 while no merchant is called.
    Q_PROPERTY(int called MEMBER m_called NOTIFY Changed)
    Q_PROPERTY(QString callCost MEMBER m_callCost NOTIFY Changed)
    Q_PROPERTY(bool known READ IsKnown NOTIFY Changed)
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)

public:
    Q_INVOKABLE void Reload();
    /// `place` is the index of a storage.
    Q_INVOKABLE void OnEntrySelected(int place);
    Q_INVOKABLE void OnExchange();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    bool IsKnown() const { return m_offer.has_value(); }
    void Show(const ResourceExchangeOffer& offer);
    void ShowStorages();
    void OnNewExchangeRateButtonClick();
    void OnTraded(const ResourceExchangeTradeResponse& response, std::int64_t planet);

    Service<MerchantController> m_merchants{this};
    Service<MerchantModel> m_model{this};
    Service<ExchangeMerchantViewModel> m_trade{this};
    Service<const ResourcesModel> m_resources{this};
    Service<const PlayerModel> m_player{this};
    Service<Purchases> m_purchases{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    PriceButton* m_rerollButton = nullptr;
    WaitableButton* m_exchangeButton = nullptr;
    /// The merchant's offer on the planet `m_planet`.
    std::optional<ResourceExchangeOffer> m_offer;
    std::int64_t m_planet = 0;
    QVariantList m_storages;
    QString m_callCost;
    Subscription m_loading;
    Lifetime m_lifetime;
    int m_called = -1;
    bool m_hasFailed = false;
};

}  // namespace zorna
