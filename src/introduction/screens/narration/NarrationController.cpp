#include "introduction/screens/narration/NarrationController.h"

#include "introduction/screens/narration/Narrator.h"
#include "ui/navigation/modals/Greetings.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void NarrationController::Narrate(Narration narration) {
    const std::string name = narration.Name;
    m_greetings.Add(Greetings::Kind::Narration, name, [this, narration = std::move(narration)]() -> ModalWindow* {
        auto* narrator = m_modals.Create<Narrator>();
        if (narrator != nullptr) {
            narrator->Speak(narration);
            narrator->Show();
        }
        return narrator;
    });
}

}  // namespace zorna
