#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// How the player likes the menu at the bottom. The lobby and the game each have their own.
class IUiSettings {
public:
    virtual ~IUiSettings() = default;
    /// The menu stands in a line, not as a wheel.
    virtual ReactiveProperty<bool>& ShowLinearMenu() = 0;
    virtual ReactiveProperty<bool>& ShowMenuLabels() = 0;
};

}  // namespace zorna
