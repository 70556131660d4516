#include "ui/navigation/modals/OverlayContentRoot.h"

#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {

void OverlayContentRoot::OnCreated() {
    m_modals->SetOverlay(this, m_content);
    m_toasts->SetView(m_toolTip);
}

}  // namespace zorna

#include "moc_OverlayContentRoot.cpp"
