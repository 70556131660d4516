#include "shop/screens/items/DescriptionBase.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Item.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/logging/Log.h"
#include "core/results/IErrorToast.h"
#include "core/streams/Combine.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/records/BuffExtensions.h"
#include "shop/records/BuyAction.h"
#include "ui/cells/offers/Purchases.h"

namespace zorna {
namespace {

/// All items share this name, so that one is bought or used at a time.
constexpr const char* kOffer = "item";

const char* SuccessOf(BuyAction action) {
    using enum BuyAction;
    switch (action) {
        case Extend:
            return "Shop.Extend.Success";
        case Activate:
            return "Shop.Activate.Success";
        case BuyAndExtend:
            return "Shop.BuyAndExtend.Success";
        case BuyAndActivate:
        case BuyAndActivatePlayerSkin:
        case BuyAndActivatePlanetSkin:
            return "Shop.BuyAndActivate.Success";
        default:
            return "Shop.Buy.Success";
    }
}

}  // namespace

bool DescriptionBase::IsBuyAction(BuyAction action) {
    using enum BuyAction;
    return action != None && action != Extend && action != Activate && action != Unknown;
}

void DescriptionBase::OnCreated() {
    for (PriceButton* button : {m_mainButton, m_secondButton}) {
        button->OnAccepted()
            .Subscribe(
                [this, button](const OfferedAction&) { OnButtonClicked(button == m_mainButton ? m_main : m_second); })
            .AddTo(m_lifetime);
    }
    m_amount->OnValueChanged().Subscribe([this](std::int64_t) { InitializeButtons(); }).AddTo(m_lifetime);
    connect(m_sheet, &Drawer::StateChanged, this, [this] {
        if (!IsVisible()) {
            m_following.Dispose();
        }
    });
}

void DescriptionBase::Show(const QString& itemId) {
    if (itemId.isEmpty() || IsVisible()) {
        return;
    }
    const std::string before = std::exchange(m_shownId, itemId.toStdString());
    m_amount->SetValue(1);
    m_sheet->Open();
    if (m_shownId != before) {
        // Only the buttons of the item that is being bought say so afterwards.
        for (PriceButton* button : {m_mainButton, m_secondButton}) {
            button->BelongsTo(*m_purchases, kOffer);
        }
    }
    m_following = WhenAny(*m_items, m_planet->Buffs(), m_resources->DarkMatter(), WordTables::SelectedLanguage())
                      .Subscribe([this](Unit) { FollowItem(); });
}

void DescriptionBase::FollowItem() {
    if (const ShopItem* item = GetById(m_items->Value(), m_shownId)) {
        Initialize(*item);
    } else {
        LogWarning("[Item] Cannot find item " + m_item.Name.toStdString() + " with id " + m_shownId);
        Hide();
    }
}

void DescriptionBase::Initialize(const ShopItem& item) {
    m_shown = item;
    m_item = ItemFace(item, BuffExtensions::BuffOf(m_planet->Buffs().Value(), item.Id()));
    m_description = QString::fromStdString(item.StaticItem->StaticDescription);
    m_refusals.clear();
    ShopItem refused = item;
    if (m_resources->HasEnoughDarkMatter(item.CurrentPrice())) {
        // The player has got more since the server told the reasons.
        std::erase_if(refused.NotPurchasableReasons, [](const NotBuyableReason& reason) {
            return reason.MissingResources == std::vector{ResourceType::DarkMatter};
        });
    }
    for (const auto& texts : {refused.GetNotPurchasableReasonLocaKeys(), item.GetNotActivatableLocaKeys()}) {
        for (const Localizable& text : texts) {
            const auto words = QString::fromStdString(UnescapeMarkup(WordTables::Text(text.Key, text.Parameters)));
            if (!m_refusals.contains(words)) {
                m_refusals.append(words);
            }
        }
    }
    InitializeButtons();
}

void DescriptionBase::InitializeButtons() {
    using enum BuyAction;
    std::vector<BuyAction> actions = m_shown.Actions;
    std::erase_if(actions, [](BuyAction action) { return action == None || action == Unknown; });
    std::ranges::sort(actions, std::greater());
    // The amount is chosen beside the second button, so buying several is the second action.
    if (!actions.empty() && actions.front() == Buy) {
        actions.insert(actions.begin(), None);
    }
    actions.resize(2, None);
    m_main = actions[0];
    m_second = actions[1];
    m_hasMain = m_main != None;
    m_hasSecond = m_second != None;
    m_hasAmount = m_second == Buy && CanBuySeveral();
    const std::int64_t amount = AmountOf(m_second);
    m_item.Price =
        PriceFace(ShopPrice{m_shown.Currency(), m_shown.CurrentPrice() * amount, m_shown.OldPrice() * amount});
    if (m_hasMain) {
        ShowAction(*m_mainButton, m_main);
    }
    if (m_hasSecond) {
        ShowAction(*m_secondButton, m_second);
    }
    emit Changed();
}

bool DescriptionBase::CanBuySeveral() const {
    const auto& settings = m_settings->Settings.Value();
    return settings && settings->Features.MultiPurchaseEnabled;
}

std::int64_t DescriptionBase::AmountOf(BuyAction action) const {
    return action == BuyAction::Buy && m_hasAmount ? m_amount->Value() : 1;
}

void DescriptionBase::ShowAction(PriceButton& button, BuyAction action) {
    const std::int64_t amount = AmountOf(action);
    OfferedAction offer{.Caption = {GetLocaKey(action)}};
    if (CanBuySeveral()) {
        offer.Caption = {"Shop.ButtonText.WithAmount", {zorna::Localize(action), ToStringWithCulture(amount)}};
    }
    // A price in another currency stands at the head of the sheet, not on the button.
    if (IsBuyAction(action) && m_shown.CurrentPrice() > 0 && m_shown.Currency() == CurrencyType::DarkMatter) {
        offer.Price = Cost{ResourceType::DarkMatter, m_shown.CurrentPrice() * amount};
    }
    // Only the button beside the amount leads to the store.
    const bool hasAmount = action == BuyAction::Buy && m_hasAmount;
    button.WhenShort(
        hasAmount ? std::function<void()>() : [] { IErrorToast::TellError({"Shop.ErrorText.NotEnoughDm"}); });
    button.SetOffer(std::move(offer), m_shown.OldPrice() * amount);
}

void DescriptionBase::OnButtonClicked(BuyAction action) {
    using enum BuyAction;
    const Purchase purchase{.Offer = kOffer, .Done = {SuccessOf(action), {EscapeMarkup(m_shown.StaticItem->Name)}}};
    ShopController& shop = *m_shop;
    switch (action) {
        case Buy:
            m_purchases->Buy(purchase, [&shop, item = m_shown, amount = static_cast<std::int32_t>(AmountOf(action))] {
                return shop.BuyItem(item, amount);
            });
            return;
        case Extend:
        case Activate:
            m_purchases->Buy(purchase, [&shop, item = m_shown] { return shop.UseItem(item); });
            return;
        case BuyAndExtend:
        case BuyAndActivate:
        case BuyAndAutoActivate:
            m_purchases->Buy(purchase, [&shop, item = m_shown] { return shop.BuyAndUseItem(item); });
            return;
        case BuyAndActivatePlayerSkin:
            m_purchases->Buy(purchase, [&shop, item = m_shown] { return shop.BuyAndActivatePlayerSkin(item); });
            return;
        case BuyAndActivatePlanetSkin:
            m_purchases->Buy(purchase, [&shop, item = m_shown] { return shop.BuyAndActivatePlanetSkin(item); });
            return;
        default:
            return;
    }
}

}  // namespace zorna

#include "moc_DescriptionBase.cpp"
