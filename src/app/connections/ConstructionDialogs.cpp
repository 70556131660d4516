#include "app/connections/ConstructionDialogs.h"

#include "planet/controllers/BuildListsResponse.h"
#include "planet/models/ResourcesModel.h"
#include "planet/screens/construction/dialogs/DemolishBuildingModal.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void ConstructionDialogs::AskBefore(
    const ConstructionQuestion& question, Command command, std::function<void()> onSuccess) {
    if (auto* modal = m_modals.Create<GenericYesNoModal>(false)) {
        modal->SetContentLocaKey(question.Text);
        if (question.Price > 0) {
            modal->SetPrice(question.Price, m_resources.GetDarkMatterAmount());
        } else if (question.IsDestructive) {
            modal->YesButton().SetButtonStyle(ButtonStyle::RED);
        }
        modal->Show([this, modal, command = std::move(command), onSuccess = std::move(onSuccess)](
                        ButtonSimple&, IModal&) { Send(*modal, command, onSuccess); });
    }
}

void ConstructionDialogs::AskBeforeTearingDown(
    const std::string& building, const DemolishOption& option, Command command) {
    if (auto* modal = m_modals.Create<DemolishBuildingModal>()) {
        modal->SetCosts(option, building);
        modal->Show([this, modal, command = std::move(command)](ButtonSimple&, IModal&) { Send(*modal, command); });
    }
}

template <class Modal>
void ConstructionDialogs::Send(Modal& modal, const Command& command, std::function<void()> onSuccess) {
    // What follows may ask something else, for which this question has to be gone.
    BusyUntil(modal, command(),
        [&toasts = m_toasts, onSuccess = std::move(onSuccess)](const BuildListsResponse& response) {
            if (!response.IsSuccess()) {
                toasts.ShowError(response);
            } else if (onSuccess) {
                onSuccess();
            }
        })
        .WhileEnabled(&modal);
}

void ConstructionDialogs::Tell(const Localizable& message) {
    if (auto* modal = m_modals.Create<GenericBackModal>()) {
        modal->SetContentLocaKey(message.Key, message.Parameters);
        modal->Show();
    }
}

void ConstructionDialogs::ShowInfoToast(const Localizable& message) { m_toasts.ShowInfo(message); }

}  // namespace zorna
