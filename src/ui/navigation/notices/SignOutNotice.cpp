#include "ui/navigation/notices/SignOutNotice.h"

#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void SignOutNotice::Show(ModalFactory& modalFactory, GameManager& gameManager) const {
    Show(modalFactory, [&gameManager] { gameManager.SignOutOfGame(); });
}

GenericBackModal* SignOutNotice::Show(ModalFactory& modalFactory, std::function<void()> goOn) const {
    auto* modal = modalFactory.Create<GenericBackModal>(false);
    if (modal == nullptr) {
        return nullptr;
    }
    if (!TitleKey.empty()) {
        modal->SetTitle(TitleKey);
    }
    modal->SetContentLocaKey(Message.Key, Message.Parameters);
    modal->SetCloseButtonLoca("NetworkError.RetryButton");
    modal->SetDefaultCloseButtonActive(false);
    modal->Show([goOn = std::move(goOn)](ButtonSimple& button, IModal& shown) {
        button.ResetButton();
        shown.Close();
        goOn();
    });
    return modal;
}

}  // namespace zorna
