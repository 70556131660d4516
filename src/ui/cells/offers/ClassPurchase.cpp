#include "ui/cells/offers/ClassPurchase.h"

#include "core/formatting/Markup.h"

namespace zorna {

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
            "LOCA_CHARACTER_CLASS_NOTE_ACTIVATE_WITH_DM", {name, purchase.Price ? purchase.Price->Amount : 0});
    }
    return purchase;
}

}  // namespace zorna
