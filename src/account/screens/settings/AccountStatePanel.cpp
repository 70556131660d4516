#include "account/screens/settings/AccountStatePanel.h"

#include <QPointer>

#include "account/controllers/SettingsController.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

/// The state is read anew: another device may have changed it a moment ago, and what the player does now can hold for
/// days.
void AccountStatePanel::OnEnabled() { m_controller->UpdateGameSettings(); }

GenericYesNoModal* AccountStatePanel::AskFor(const char* question, Change change, const char* done) {
    auto* modal = m_modals->Create<GenericYesNoModal>();
    if (modal == nullptr) {
        return nullptr;
    }
    modal->SetContentLocaKey(question).Ask([this, change = std::move(change), done] {
        return m_told->Tell(change(), [panel = QPointer(this), toasts = m_toasts.Get(), done](const auto&) {
            if (panel != nullptr && panel->IsEnabledInHierarchy()) {
                toasts->ShowInfoForKey(done);
            }
        });
    });
    return modal;
}

void AccountStatePanel::ShowState(bool isActive, const std::string& date) {
    m_isKnown = true;
    m_isActive = isActive;
    m_date = QString::fromStdString(date);
    emit Changed();
}

}  // namespace zorna

#include "moc_AccountStatePanel.cpp"
