#pragma once

#include <cstdint>
#include <stop_token>

#include "core/tasks/Task.h"

namespace zorna {

/// Orders are about the current planet, and the server decides which one that is. It may be another than the player
/// sees: after a switch whose answer was lost, after a pause, after a switch on another device.
class ICommandedPlanet {
public:
    virtual ~ICommandedPlanet() = default;

    /// The planet that the player sees: what the server has told last.
    virtual std::int64_t ShownId() const = 0;

    /// The server may have changed the current planet, so it has to be asked.
    virtual void Doubt() = 0;
    /// Nothing speaks against it being the server's current planet, too.
    virtual bool IsSure() const = 0;
    /// The server has just confirmed that, for the order before.
    virtual bool IsJustTold() const = 0;
    enum class Told {
        Yes,
        No,
        /// A notice has just told the player why the server says nothing.
        WhyNot,
    };
    /// Waits until the server has told which planet is the current one.
    virtual Task<Told> BeSure(std::stop_token token) = 0;
};

}  // namespace zorna
