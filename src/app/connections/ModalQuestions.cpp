#include "app/connections/ModalQuestions.h"

#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

bool ModalQuestions::AskYesNo(
    const Localizable& question, std::function<void()> yes, std::function<void()> no, bool closesOnBackground) {
    auto* modal = m_modals.Create<GenericYesNoModal>(closesOnBackground);
    if (modal == nullptr) {
        return false;
    }
    // Whatever closes the question first, a button, another screen or the way back, is the one answer.
    const auto isAnswered = std::make_shared<bool>(false);
    modal->SetContentLocaKey(question);
    modal->OnHiding()
        .SubscribeOnce([isAnswered, no = std::move(no)](Unit) {
            if (!std::exchange(*isAnswered, true)) {
                no();
            }
        })
        .UntilItEnds();
    modal->Show([isAnswered, yes = std::move(yes)](ButtonSimple&, IModal& shown) {
        *isAnswered = true;
        shown.Close();
        yes();
    });
    return true;
}

}  // namespace zorna
