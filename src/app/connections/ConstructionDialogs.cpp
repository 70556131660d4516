#include "app/connections/ConstructionDialogs.h"

#include "planet/controllers/BuildListsResponse.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void ConstructionDialogs::AskBefore(const Localizable& question, Command command, std::function<void()> onSuccess) {
    auto* modal = m_modals.Create<GenericYesNoModal>(false);
    if (modal == nullptr) {
        return;
    }
    modal->SetContentLocaKey(question);
    modal->Show([&toasts = m_toasts, modal, command = std::move(command), onSuccess = std::move(onSuccess)](
                    ButtonSimple&, IModal& shown) {
        shown.SetBusy();
        const auto hasSucceeded = std::make_shared<bool>(false);
        command()
            .SubscribeOnce(
                [&toasts, hasSucceeded](const BuildListsResponse& response) {
                    *hasSucceeded = response.IsSuccess();
                    if (!response.IsSuccess()) {
                        toasts.ShowError(response);
                    }
                },
                [&shown, hasSucceeded, onSuccess] {
                    // It may ask something else, for which this question has to be gone.
                    shown.Close();
                    if (*hasSucceeded && onSuccess) {
                        onSuccess();
                    }
                })
            .WhileEnabled(modal);
    });
}

void ConstructionDialogs::Tell(const Localizable& message) {
    if (auto* modal = m_modals.Create<GenericBackModal>()) {
        modal->SetContentLocaKey(message.Key, message.Parameters);
        modal->Show();
    }
}

void ConstructionDialogs::ShowInfoToast(const Localizable& message) { m_toasts.ShowInfo(message); }

}  // namespace zorna
