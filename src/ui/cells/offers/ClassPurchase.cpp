#include "ui/cells/offers/ClassPurchase.h"

#include "core/enums/Resources.h"
#include "core/formatting/Markup.h"
#include "ui/prices/PriceFace.h"

namespace zorna {
namespace {

constexpr Cost kNothing{ResourceType::DarkMatter};

}  // namespace

OfferedAction Offer(const ClassActivationMethod& method) {
    OfferedAction offer = Offer({GetLocaKey(method.Type)}, method);
    if (method.Type == ClassActivationType::Activate) {
        offer.Caption.Parameters = {PriceInWords(offer.Price.value_or(kNothing))};
    }
    return offer;
}

Purchase ToPurchase(const ClassActivationMethod& method, const std::string& className, std::string offer) {
    using enum ClassActivationType;
    const std::string name = EscapeMarkup(className);
    Purchase purchase{.Offer = std::move(offer),
        .Done = {method.Type == Deactivate ? "ClassInformation.DeactivationSuccessfull"
                                           : "ClassInformation.ActivationSuccessfull"}};
    if (method.Type == Deactivate) {
        purchase.Question = Localizable("LOCA_CHARACTER_CLASS_NOTE_DEACTIVATE", {name});
    } else if (method.Type == ItemActivation) {
        purchase.Question = Localizable("LOCA_CHARACTER_CLASS_NOTE_ACTIVATE_WITH_ITEM", {name});
    } else if (method.Type == Activate) {
        purchase.Price = Offer(method).Price;
        purchase.Question = Localizable(
            "LOCA_CHARACTER_CLASS_NOTE_ACTIVATE_WITH_DM", {name, PriceInWords(purchase.Price.value_or(kNothing))});
    }
    return purchase;
}

}  // namespace zorna
