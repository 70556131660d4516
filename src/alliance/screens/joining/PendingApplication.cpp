#include "alliance/screens/joining/PendingApplication.h"

#include "alliance/models/AllianceModel.h"
#include "alliance/screens/AllianceActions.h"
#include "core/formatting/Markup.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

bool PendingApplication::IsActivatable() const {
    return !m_model->HasAlliance.Value() && m_model->PendingApplication.Value();
}

void PendingApplication::OnEnabled() {
    m_model->PendingApplication.NotNull()
        .Subscribe([this](const std::optional<Application>& application) {
            m_text->Localize("locaAllyActiveApplication", {NameInText(application->Alliance.AllianceName)});
        })
        .WhileEnabled(this);
}

void PendingApplication::Withdraw() {
    BusyUntil(*m_withdrawButton, m_actions->Withdraw(), [](Unit) {}).WhileEnabled(this);
}

}  // namespace zorna

#include "moc_PendingApplication.cpp"
