#pragma once

namespace zorna {

/// Something inside a screen that can stand open, such as a drawer: a step back closes it first.
class IBackTargetOverrideable {
public:
    virtual ~IBackTargetOverrideable() = default;
    /// Whether a step back may leave the screen; false while this element stands open.
    virtual bool CanNavigateBack() const = 0;
    /// Closes the element.
    virtual void OnNavigateBack() = 0;
    /// Whether closing the element is a step back of its own. The footer sheet says no: where it stands is part of
    /// every step.
    virtual bool TakesBackStep() const { return true; }
};

}  // namespace zorna
