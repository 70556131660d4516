#pragma once

#include "shell/dialogs/IQuestions.h"

namespace zorna {

class ModalFactory;

/// Asks for controllers, which know nothing of modals.
class ModalQuestions final : public IQuestions {
public:
    explicit ModalQuestions(ModalFactory& modals)
        : m_modals(modals) {}
    bool AskYesNo(const Localizable& question, std::function<void()> yes, std::function<void()> no,
        bool closesOnBackground) override;

private:
    ModalFactory& m_modals;
};

}  // namespace zorna
