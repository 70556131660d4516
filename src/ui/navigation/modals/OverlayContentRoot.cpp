#include "ui/navigation/modals/OverlayContentRoot.h"

#include "ui/kit/components/Injects.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {
namespace {
const Injects<OverlayContentRoot> kInjects;
}

void OverlayContentRoot::InjectDependencies(ModalFactory& modalFactory, ToolTipController& toolTipController) {
    modalFactory.SetOverlay(this, m_content);
    toolTipController.SetView(m_toolTip);
}

}  // namespace zorna

#include "moc_OverlayContentRoot.cpp"
