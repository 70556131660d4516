#pragma once

#include "core/container/AppWide.h"
#include "core/results/Localizable.h"

namespace zorna {

/// Shows a failure to the player for a moment. The scene that is up has one.
class IErrorToast : public AppWide<IErrorToast> {
public:
    virtual ~IErrorToast() = default;
    virtual void ShowErrorToast(const Localizable& text) = 0;
};

}  // namespace zorna
