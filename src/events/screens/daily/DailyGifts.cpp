#include "events/screens/daily/DailyGifts.h"

#include "events/controllers/EventsController.h"
#include "events/screens/daily/DailyRewardsModal.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

Observable<Unit> DailyGifts::Show() {
    const auto open = m_panels.WhileHere([this] {
        if (auto* modal = m_modals.Create<DailyRewardsModal>()) {
            modal->Show();
        }
    });
    return Tell(m_events.GetOnboardingRewards(), [open](const auto&) { open(); });
}

}  // namespace zorna
