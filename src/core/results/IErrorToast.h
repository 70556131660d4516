#pragma once

#include "core/container/AppWide.h"
#include "core/results/Localizable.h"

namespace zorna {

/// Shows to the player for a moment what has failed, or why he waits. The scene that is up has one.
class IErrorToast : public AppWide<IErrorToast> {
public:
    virtual ~IErrorToast() = default;
    virtual void ShowErrorToast(const Localizable& text) = 0;
    virtual void ShowNotice(const Localizable&) {}
};

}  // namespace zorna
