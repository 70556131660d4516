#pragma once

namespace zorna {

/// Something inside a screen that can stand open, such as a drawer: a step back closes it first.
class IBackTargetOverrideable {
public:
    virtual ~IBackTargetOverrideable() = default;
    /// False while it stands open.
    virtual bool CanNavigateBack() const = 0;
    /// Closes it.
    virtual void OnNavigateBack() = 0;
    /// Whether closing it is a step back of its own. The footer sheet says no: where it stands is part of every step.
    virtual bool TakesBackStep() const { return true; }
};

}  // namespace zorna
