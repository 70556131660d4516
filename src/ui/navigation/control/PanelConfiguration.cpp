#include "ui/navigation/control/PanelConfiguration.h"

#include "ui/navigation/panels/BasePanel.h"
#include "ui/navigation/panels/MakeView.h"

namespace zorna {

BasePanel* PanelConfiguration::GetRegisteredPanel(PanelEnum panel) {
    if (const auto made = m_panelReferencePool.find(panel); made != m_panelReferencePool.end()) {
        return made->second;
    }
    const PanelConfig* config = m_configuration.Find(panel);
    if (config == nullptr) {
        return nullptr;
    }
    auto* made = dynamic_cast<BasePanel*>(MakeView(config->View, *m_defaultContentRoot, [&](QQuickItem& view) {
        // The panel comes in sight only once it stands in its slot.
        view.setVisible(false);
        if (auto* basePanel = dynamic_cast<BasePanel*>(&view)) {
            basePanel->Configure(*config);
        }
    }));
    if (made != nullptr) {
        m_panelReferencePool.emplace(panel, made);
    }
    return made;
}

}  // namespace zorna
