#include "events/screens/RewardsPanel.h"

#include "events/controllers/EventsController.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {

const Injects<RewardsPanel> kInjects;

}  // namespace

void RewardsPanel::OnEnabled() {
    CurrentPlanetPanel::OnEnabled();
    m_events->UpdateEvents();
    // The gifts of the first days are asked for only here, where a message about them leads.
    m_events->GetOnboardingRewards();
}

}  // namespace zorna

#include "moc_RewardsPanel.cpp"
