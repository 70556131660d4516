#pragma once

#include "planet/controllers/IConstructionDialogs.h"

namespace zorna {

class ModalFactory;
class ToolTipController;

/// Asks in modals.
class ConstructionDialogs final : public IConstructionDialogs {
public:
    ConstructionDialogs(ModalFactory& modals, ToolTipController& toasts)
        : m_modals(modals)
        , m_toasts(toasts) {}

    void AskBefore(const Question& question, Command command, std::function<void()> onSuccess) override;
    void AskBeforeTearingDown(const std::string& building, const Demolition& option, Command command) override;
    void Tell(const Localizable& message) override;
    void ShowInfoToast(const Localizable& message) override;

private:
    /// Shows the question as it stands until the player has answered. Nothing appears when it is settled already.
    template <class Modal, class T, class F>
    void Ask(Modal& modal, const Observable<std::optional<T>>& subject, F show, Command command,
        std::function<void()> onSuccess = {});
    /// Sends the command and closes the question when it has ended.
    template <class Modal>
    void Send(Modal& modal, const Command& command, std::function<void()> onSuccess);

    ModalFactory& m_modals;
    ToolTipController& m_toasts;
};

}  // namespace zorna
