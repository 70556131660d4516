#pragma once

#include <functional>

#include "core/enums/PanelEnum.h"

namespace zorna {

/// Opens screens by their ids, for whoever knows nothing else of them.
class INavigation {
public:
    virtual ~INavigation() = default;
    /// `backTargetOverride` names the panel to return to, when it is not the one that is on screen.
    virtual void GoTo(PanelEnum panelType, PanelEnum backTargetOverride = PanelEnum::Unknown) = 0;
    /// What a late answer leads to: nothing when the player has gone elsewhere or opened something since.
    virtual std::function<void()> WhileHere(std::function<void()> lead) const { return lead; }
};

}  // namespace zorna
