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

    /// In the toast that is there. Before a scene is up, nothing is shown.
    static void TellError(const Localizable& text) {
        if (IErrorToast* toast = FindCurrent()) {
            toast->ShowErrorToast(text);
        }
    }
    static void TellReason(const Localizable& reason) {
        if (IErrorToast* toast = FindCurrent()) {
            toast->ShowReason(reason);
        }
    }
};

}  // namespace zorna
