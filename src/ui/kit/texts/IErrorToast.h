#pragma once

#include "core/container/AppWide.h"
#include "core/results/Localizable.h"

namespace zorna {

/// Tells the player what is wrong with an input that has no place of its own for it.
class IErrorToast : public AppWide<IErrorToast> {
public:
    virtual ~IErrorToast() = default;
    virtual void ShowErrorToast(const Localizable& text) = 0;
};

}  // namespace zorna
