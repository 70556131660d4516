#include "events/screens/RewardsPanel.h"

#include "core/streams/FirstOrNone.h"
#include "events/controllers/EventsController.h"
#include "events/models/EventsModel.h"

namespace zorna {

void RewardsPanel::OnEnabled() {
    // The gifts of the first days are asked for only here, where a message about them leads.
    m_events->GetOnboardingRewards();
    m_isLoading = false;
    m_hasFailed = false;
    emit Changed();
    if (!IsSuccess(m_model->ActiveEventsResponse.Value())) {
        Reload();
    }
}

void RewardsPanel::Reload() {
    m_isLoading = true;
    emit Changed();
    FirstOrNone(m_events->UpdateEvents())
        .Subscribe([this](const std::optional<ActiveEventsResponse>& running) {
            m_isLoading = false;
            m_hasFailed = !IsSuccess(running);
            emit Changed();
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_RewardsPanel.cpp"
