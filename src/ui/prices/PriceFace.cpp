#include "ui/prices/PriceFace.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/localization/WordTables.h"
#include "planet/records/Cost.h"
#include "shop/records/PurchasableItems.h"
#include "shop/records/ShopItem.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

PriceFace::PriceFace(const Cost& cost, std::int64_t oldAmount)
    : Sprite(ToText(GetSpriteName(cost.Resource)))
    , Name(ToText(Localize(cost.Resource)))
    , Amount(ToShortText(cost.Amount)) {
    if (cost.Resource == ResourceType::DarkMatter) {
        Name = ToText(Localize(CurrencyType::DarkMatter));
        // The player counts each unit of this currency, so its amount is written out in full.
        Amount = ToText(cost.Amount);
    }
    if (oldAmount > cost.Amount) {
        OldAmount = ToText(oldAmount);
    }
    if (cost.Amount > 0) {
        Share = std::clamp(1 - static_cast<double>(cost.Missing) / static_cast<double>(cost.Amount), 0.0, 1.0);
    }
}

PriceFace::PriceFace(const ShopPrice& price)
    : PriceFace(Cost{ResourceType::DarkMatter, price.Amount}, price.OriginalAmount) {
    if (price.Currency != CurrencyType::DarkMatter) {
        Sprite = "buddies";
        Name = ToText(Localize(price.Currency));
    }
    if (price.Amount <= 0) {
        Amount.clear();
        OldAmount.clear();
    }
}

PriceFace::PriceFace(const PurchasableItem& product)
    : Name(ToText(product.ISOCurrency))
    , Amount(ToText(product.Price)) {}

QString PriceFace::Words() const { return Name.isEmpty() || Amount.isEmpty() ? Amount : Amount + ' ' + Name; }

QString PriceFace::Spoken() const {
    QString spoken = Gain.isEmpty() ? Words() : Words() + ' ' + Gain;
    if (!OldAmount.isEmpty()) {
        spoken += ", " + ToText(WordTables::Text("FleetTransportReport.Before")) + ' ' + OldAmount;
    }
    if (Share < 1) {
        spoken +=
            ", " + ToText(Name.isEmpty() ? WordTables::Text("MissingResources")
                                         : WordTables::Text("General.Error.NotEnoughResources", {Name.toStdString()}));
    }
    return spoken;
}

std::string PriceInWords(const Cost& price) { return PriceFace(price).Words().toStdString(); }

}  // namespace zorna

#include "moc_PriceFace.cpp"
