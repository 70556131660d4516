#pragma once

#include "shell/dialogs/INavigation.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

/// Opens screens for controllers, which know nothing of panels.
class PanelNavigation final : public INavigation {
public:
    explicit PanelNavigation(IPanelControl& panels)
        : m_panels(panels) {}
    void GoTo(PanelEnum panelType, PanelEnum backTargetOverride) override {
        m_panels.GoTo(panelType, backTargetOverride);
    }

private:
    IPanelControl& m_panels;
};

}  // namespace zorna
