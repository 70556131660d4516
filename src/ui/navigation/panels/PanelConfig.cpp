#include "ui/navigation/panels/PanelConfig.h"

#include <algorithm>

namespace zorna {

const PanelConfig* PanelList::Find(PanelEnum panel) const {
    const auto found = std::ranges::find(Panels, panel, &PanelConfig::Type);
    return found != Panels.end() ? &*found : nullptr;
}

const PanelConfig* PanelList::Find(ButtonType button) const {
    const auto found = std::ranges::find(Panels, button, [](const PanelConfig& panel) { return panel.Sign.Button; });
    return found != Panels.end() && button != ButtonType::ANY_NONOTIFY ? &*found : nullptr;
}

}  // namespace zorna
