#include "ui/navigation/notices/SignOutNotice.h"

#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void SignOutNotice::Show(ModalFactory& modalFactory, GameManager& gameManager) const {
    auto* modal = modalFactory.Create<GenericBackModal>(false);
    if (modal == nullptr) {
        return;
    }
    if (!TitleKey.empty()) {
        modal->SetTitle(TitleKey);
    }
    modal->SetContentLocaKey(Message.Key, Message.Parameters);
    modal->SetCloseButtonLoca(ButtonKey);
    modal->SetDefaultCloseButtonActive(false);
    modal->Show([&gameManager](ButtonSimple& button, IModal& shown) {
        button.ResetButton();
        shown.Close();
        gameManager.SignOutOfGame();
    });
}

}  // namespace zorna
