#include "alliance/screens/panel/AlliancePanel.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "core/streams/Combine.h"
#include "core/time/Clock.h"
#include "core/time/TimerWithFocus.h"
#include "player/controllers/PlayerController.h"
#include "ui/choices/dropdowns/DropdownPanel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// Somebody may give the player another rank while he looks.
constexpr Milliseconds kRankRefresh = 60s;

}  // namespace

void AlliancePanel::OnEnabled() {
    WhenAny(m_model->HasAlliance, m_model->PendingApplication, m_model->PlayerRank, m_model->Applications)
        .Subscribe([this](Unit) { m_sections->KeepSection(); })
        .WhileEnabled(this);
    if (!m_model->HasAlliance.Value()) {
        // An alliance may have decided since.
        m_players->UpdatePlayer();
    }
    TimerWithFocus(kRankRefresh, kRankRefresh)
        .Subscribe([this](std::int64_t) {
            if (m_model->HasAlliance.Value()) {
                // The members come with the rank, their number does not.
                m_alliances->UpdatePlayerRank();
                m_alliances->UpdateInformation();
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_AlliancePanel.cpp"
