#pragma once

#include "core/container/AppWide.h"
#include "core/results/Localizable.h"

namespace zorna {

/// Shows to the player for a moment what failed, or why something cannot be done now. The scene that is up has one.
class IErrorToast : public AppWide<IErrorToast> {
public:
    virtual ~IErrorToast() = default;
    virtual void ShowErrorToast(const Localizable& text) = 0;
    virtual void ShowReason(const Localizable& /*reason*/) {}
};

}  // namespace zorna
