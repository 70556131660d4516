#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

/// Opens screens by their ids, for whoever knows nothing else of them.
class INavigation {
public:
    virtual ~INavigation() = default;
    /// `backTargetOverride` names the panel to return to, when it is not the one that is on screen.
    virtual void GoTo(PanelEnum panelType, PanelEnum backTargetOverride = PanelEnum::Unknown) = 0;
};

}  // namespace zorna
