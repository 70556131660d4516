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

    void AskBefore(const Localizable& question, Command command, std::function<void()> onSuccess) override;
    void Tell(const Localizable& message) override;
    void ShowInfoToast(const Localizable& message) override;

private:
    ModalFactory& m_modals;
    ToolTipController& m_toasts;
};

}  // namespace zorna
