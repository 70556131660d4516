#pragma once

#include <QVariantList>

#include "merchants/records/ImportExportOffer.h"
#include "ui/cells/offers/ItemFace.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class DataDropdown;
class ImportExportBid;
class MerchantController;
class MerchantModel;
class PlayerModel;
class PriceButton;
class Purchases;
class ResourcesModel;
class TabView;
class ToolTipController;
class WaitableButton;

/// The merchant who has one item. It is sealed until one planet, one moon or the player's honour has paid for it; then
/// it can be swapped a few times, and claimed.
class ImportExportMerchant : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TabView* payers MEMBER m_payers)
    Q_PROPERTY(zorna::DataDropdown* spaceObjects MEMBER m_spaceObjectDropdown)
    Q_PROPERTY(zorna::WaitableButton* payButton MEMBER m_payButton)
    Q_PROPERTY(zorna::WaitableButton* claimButton MEMBER m_claimButton)
    Q_PROPERTY(zorna::PriceButton* exchangeButton MEMBER m_exchangeButton)
    Q_PROPERTY(zorna::ImportExportMerchant::Stage stage READ GetStage NOTIFY Changed)
    Q_PROPERTY(bool paysHonour READ PaysHonour NOTIFY Changed)
    /// The player's honour points.
    Q_PROPERTY(QString honour MEMBER m_honour NOTIFY Changed)
    Q_PROPERTY(QString price MEMBER m_price NOTIFY Changed)
    /// How much of the price has been bid so far.
    Q_PROPERTY(QString bid MEMBER m_bidText NOTIFY Changed)
    /// The share of the price that each resource and those before it pay, from 0 to 1. Honour comes last.
    Q_PROPERTY(QVariantList reached MEMBER m_reached NOTIFY Changed)
    Q_PROPERTY(zorna::ItemFace item READ Item NOTIFY Changed)
    /// How often the item can still be swapped, and for how much.
    Q_PROPERTY(int swaps MEMBER m_swaps NOTIFY Changed)

public:
    enum class Stage { Loading, Failed, Trade, Bought, Claimed };
    Q_ENUM(Stage)
    /// Who pays. The tabs have these as their ids.
    enum class BidToggleType { Planet, Moon, Honorpoints };

    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void RefreshOffer();
    Q_INVOKABLE void OnPurchaseClicked();
    Q_INVOKABLE void OnTakeButtonClicked();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    Stage GetStage() const { return m_stage; }
    ItemFace Item() const { return m_item; }
    bool PaysHonour() const { return m_toggleType == BidToggleType::Honorpoints; }
    void UpdateOffer(const MerchantImportExportOffer& offer);
    void OnPayerChanged(BidToggleType payer);
    /// Lists the planets or moons that can pay, and selects the one where the player is, else the first.
    void PopulateDropdown();
    /// 0 when no planet or moon is chosen.
    std::int64_t PayingSpaceObject() const;
    void UpdateStocks();
    void ShowBid();
    void OnExchangeButtonClicked();

    Service<MerchantController> m_merchants{this};
    Service<const MerchantModel> m_model{this};
    Service<ImportExportBid> m_bid{this};
    Service<const PlayerModel> m_player{this};
    Service<const ResourcesModel> m_resources{this};
    Service<Purchases> m_purchases{this};
    Service<ToolTipController> m_toasts{this};
    TabView* m_payers = nullptr;
    DataDropdown* m_spaceObjectDropdown = nullptr;
    WaitableButton* m_payButton = nullptr;
    WaitableButton* m_claimButton = nullptr;
    PriceButton* m_exchangeButton = nullptr;
    Stage m_stage = Stage::Loading;
    BidToggleType m_toggleType = BidToggleType::Planet;
    std::int64_t m_payer = 0;
    QString m_honour;
    QString m_price;
    QString m_bidText;
    QVariantList m_reached;
    ItemFace m_item;
    Subscription m_loading;
    Lifetime m_lifetime;
    int m_swaps = 0;
};

}  // namespace zorna
