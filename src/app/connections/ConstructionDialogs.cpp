#include "app/connections/ConstructionDialogs.h"

#include "core/enums/Resources.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/screens/construction/dialogs/DemolishBuildingModal.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
void ConstructionDialogs::AskBefore(const Question& question, Command command, std::function<void()> onSuccess) {
    if (auto* modal = m_modals.Create<GenericYesNoModal>(false)) {
        const auto askAgain = [=, this] { AskBefore(question, command, onSuccess); };
        const auto show = [modal, askAgain](const ConstructionQuestion& now) {
            modal->SetContentLocaKey(now.Text);
            if (now.Price > 0) {
                modal->SetPrice({ResourceType::DarkMatter, now.Price}, askAgain);
            } else if (now.IsDestructive) {
                modal->SetDestructive();
            }
        };
        Ask(*modal, question, show, std::move(command), std::move(onSuccess));
    }
}

void ConstructionDialogs::AskBeforeTearingDown(const std::string& building, const Demolition& option, Command command) {
    if (auto* modal = m_modals.Create<DemolishBuildingModal>()) {
        const auto show = [modal, building](const DemolishOption& now) { modal->SetCosts(now, building); };
        Ask(*modal, option, show, std::move(command));
    }
}

template <class Modal, class T, class F>
void ConstructionDialogs::Ask(Modal& modal, const Observable<std::optional<T>>& subject, F show, Command command,
    std::function<void()> onSuccess) {
    const auto isOpen = std::make_shared<bool>(false);
    const Subscription asking = subject.Subscribe([&modal, show, isOpen](const std::optional<T>& now) {
        *isOpen = now.has_value();
        *isOpen ? show(*now) : modal.Close();
    });
    if (!*isOpen) {
        modal.deleteLater();
        return;
    }
    modal.Show(
        [this, &modal, asking, command = std::move(command), onSuccess = std::move(onSuccess)](ButtonSimple&, IModal&) {
            asking.Dispose();
            Send(modal, command, onSuccess);
        });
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
