#include "alliance/screens/panel/AlliancePanel.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "core/time/EachMinute.h"
#include "player/controllers/PlayerController.h"
#include "ui/choices/dropdowns/DropdownPanel.h"

namespace zorna {

void AlliancePanel::OnEnabled() {
    WhenAny(m_model->HasAlliance, m_model->PendingApplication, m_model->PlayerRank, m_model->Applications)
        .Subscribe([this](Unit) { m_sections->KeepSection(); })
        .WhileEnabled(this);
    if (!m_model->HasAlliance.Value()) {
        // An alliance may have decided on the player's application since.
        m_players->UpdatePlayer();
    }
    // Others lead the alliance, too, and may give the player another rank while he looks.
    EachMinute()
        .Subscribe([this](Unit) {
            if (m_model->HasAlliance.Value()) {
                // The members are read together with the rank; how many there are stands in the information.
                m_alliances->UpdatePlayerRank();
                m_alliances->UpdateInformation();
                m_alliances->UpdateRanks();
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_AlliancePanel.cpp"
