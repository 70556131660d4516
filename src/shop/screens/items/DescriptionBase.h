#pragma once

#include <string>

#include "core/streams/ReactiveProperty.h"
#include "shop/records/ShopItem.h"
#include "ui/cells/offers/ItemFace.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/inputs/amounts/NumberSelector.h"
#include "ui/navigation/drawer/Drawer.h"

namespace zorna {

enum class BuyAction;

class PlanetModel;
class Purchases;
class ResourcesModel;
class ShopController;
class StaticSettingsModel;

/// The sheet of one item: what it does, why it cannot be bought or used, and the two actions that lead furthest now. It
/// follows the item through every refresh of the list that the screen names with `LookIn`.
class DescriptionBase : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ItemDescriptionBase)
    Q_PROPERTY(zorna::Drawer* sheet MEMBER m_sheet)
    /// The button of the main action stands beside the one that closes the sheet, the other beside the amount.
    Q_PROPERTY(zorna::PriceButton* mainButton MEMBER m_mainButton)
    Q_PROPERTY(zorna::PriceButton* secondButton MEMBER m_secondButton)
    Q_PROPERTY(zorna::NumberSelector* amount MEMBER m_amount)
    Q_PROPERTY(zorna::ItemFace item READ Item NOTIFY Changed)
    Q_PROPERTY(QString description MEMBER m_description NOTIFY Changed)
    /// Why the item cannot be bought or used.
    Q_PROPERTY(QStringList refusals MEMBER m_refusals NOTIFY Changed)
    Q_PROPERTY(bool hasMain MEMBER m_hasMain NOTIFY Changed)
    Q_PROPERTY(bool hasSecond MEMBER m_hasSecond NOTIFY Changed)
    Q_PROPERTY(bool hasAmount MEMBER m_hasAmount NOTIFY Changed)

public:
    /// Where the item is looked up: the shop's list or the inventory.
    void LookIn(const ReactiveProperty<ShopItems>& items) { m_items = &items; }

    /// Shows an item. Does nothing while another one is shown.
    Q_INVOKABLE void Show(const QString& itemId);
    void Hide() { m_sheet->Close(); }
    bool IsVisible() const { return m_sheet->TargetState() == Drawer::State::Open; }

    /// Whether the action spends Dide Zizara.
    static bool IsBuyAction(BuyAction action);

protected:
    void OnCreated() override;

private:
    ItemFace Item() const { return m_item; }
    void FollowItem();
    void Initialize(const ShopItem& item);
    void InitializeButtons();
    void ShowAction(PriceButton& button, BuyAction action);
    void OnButtonClicked(BuyAction action);
    /// Whether the server sells several items of a kind at once. Each button then names its number.
    bool CanBuySeveral() const;
    std::int64_t AmountOf(BuyAction action) const;

    Service<ShopController> m_shop{this};
    Service<const PlanetModel> m_planet{this};
    Service<const ResourcesModel> m_resources{this};
    Service<const StaticSettingsModel> m_settings{this};
    Service<Purchases> m_purchases{this};
    Drawer* m_sheet = nullptr;
    PriceButton* m_mainButton = nullptr;
    PriceButton* m_secondButton = nullptr;
    NumberSelector* m_amount = nullptr;
    const ReactiveProperty<ShopItems>* m_items = nullptr;
    /// The item as it was told last.
    ShopItem m_shown;
    std::string m_shownId;
    BuyAction m_main{};
    BuyAction m_second{};
    ItemFace m_item;
    QString m_description;
    QStringList m_refusals;
    Subscription m_following;
    Lifetime m_lifetime;
    bool m_hasMain = false;
    bool m_hasSecond = false;
    bool m_hasAmount = false;
};

}  // namespace zorna
