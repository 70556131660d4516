#pragma once

#include <functional>

#include "core/results/Localizable.h"

namespace zorna {

class ButtonSimple;

/// A dialog that shared code drives without knowing its kind.
class IModal {
public:
    virtual ~IModal() = default;

    /// A callback that receives the pressed button and its modal.
    using Clicked = std::function<void(ButtonSimple&, IModal&)>;

    virtual IModal& SetContentLocaKey(const std::string& locaKey, const TextParameters& parameters = {}) = 0;
    virtual IModal& SetCloseButtonLoca(const std::string& locaKey, const TextParameters& parameters = {}) = 0;
    virtual void Show(Clicked onClicked) = 0;
    virtual void Close() = 0;
    /// Makes the modal take no more presses until it is closed or its buttons are reset.
    virtual void SetBusy() = 0;
};

}  // namespace zorna
