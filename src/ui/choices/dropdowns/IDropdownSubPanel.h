#pragma once

#include "core/results/Localizable.h"

class QQuickItem;

namespace zorna {

/// A section of a screen that a dropdown panel shows by itself.
class IDropdownSubPanel {
public:
    virtual ~IDropdownSubPanel() = default;

    /// The section's name.
    virtual Localizable Localization() const = 0;
    virtual QQuickItem& SceneObject() = 0;
    /// Whether the player can come to it at the moment.
    virtual bool IsActivatable() const { return true; }
};

}  // namespace zorna
