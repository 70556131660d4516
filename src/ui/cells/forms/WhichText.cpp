#include "ui/cells/forms/WhichText.h"

#include "core/formatting/Markup.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void WhichText::Ask(ModalFactory& modals) const {
    if (auto* question = modals.Create<GenericYesNoModal>()) {
        question->SetContentLocaKey("Draft.Overtaken", {EscapeMarkup(Now), EscapeMarkup(Own)})
            .SetYesButtonLoca("Draft.SaveOwn")
            .SetNoButtonLoca("Draft.DiscardOwn")
            .RegisterNoClick(DiscardOwn)
            .Show([saveOwn = SaveOwn](ButtonSimple&, IModal& shown) {
                const auto save = saveOwn;
                shown.Close();
                save();
            });
    }
}

}  // namespace zorna
