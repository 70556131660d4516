#include "introduction/screens/narration/NarrationController.h"

#include "introduction/screens/narration/Narrator.h"
#include "ui/navigation/modals/Greetings.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void NarrationController::Narrate(Narration narration) {
    const std::string name = narration.Name;
    m_greetings.Add(Greetings::Kind::Narration, name, [this, narration = std::move(narration)]() -> ModalWindow* {
        m_narrator = m_modals.Create<Narrator>();
        if (m_narrator != nullptr) {
            m_narrator->Speak(narration);
            m_narrator->Show();
        }
        return m_narrator;
    });
}

void NarrationController::DisableNarrator() {
    if (m_narrator != nullptr) {
        m_narrator->Close();
    }
}

}  // namespace zorna
