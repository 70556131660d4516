#include "planet/screens/construction/actions/JumpGateEntry.h"

#include "core/streams/Combine.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/models/JumpGateModel.h"
#include "planet/models/TechnologyModel.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void JumpGateEntry::OnEnabled() {
    WhenAny(m_model->JumpGate, m_technologies->Technologies())
        .Subscribe([this](Unit) {
            m_isThere = m_model->CanShowJumpGate();
            m_cooldown = m_model->JumpGate->Cooldown.value_or(TimePoint());
            emit Changed();
        })
        .WhileEnabled(this);
    m_button->OnClickAsObservable()
        .Subscribe([this](Unit) {
            if (const auto reason = m_gates->PrepareJump()) {
                m_toasts->ShowReason(*reason);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_JumpGateEntry.cpp"
