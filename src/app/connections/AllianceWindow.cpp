#include "app/connections/AllianceWindow.h"

#include "alliance/screens/external/ExternalAllianceModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void AllianceWindow::ShowAlliance(const Alliance& alliance) {
    if (auto* modal = m_modals.Create<ExternalAllianceModal>()) {
        modal->WithAlliance(alliance).Show();
    }
}

}  // namespace zorna
