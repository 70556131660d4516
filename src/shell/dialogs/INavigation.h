#pragma once

#include <cstdint>
#include <functional>

namespace zorna {

enum class PanelEnum : std::int32_t;

/// Opens screens by their ids, for whoever knows nothing else of them.
class INavigation {
public:
    virtual ~INavigation() = default;
    /// `backTargetOverride` names the panel to return to, when it is not the one that is on screen.
    virtual void GoTo(PanelEnum panelType, PanelEnum backTargetOverride = {}) = 0;
    /// For an answer that may come late: the result calls `lead` only if the player is still on the same screen then
    /// and has opened nothing since. Where that screen could not stay, the one after it counts as the same.
    virtual std::function<void()> WhileHere(std::function<void()> lead) const { return lead; }
};

}  // namespace zorna
