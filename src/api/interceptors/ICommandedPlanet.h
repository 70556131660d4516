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

    /// Which one the player sees.
    virtual std::int64_t ShownId() const = 0;
    /// Where the server carries out what comes next, as far as the client knows.
    virtual std::int64_t CurrentId() const = 0;

    /// Nobody can tell what the server has done: it is asked.
    virtual void Doubt() = 0;
    /// Nothing speaks against what the server has told last of the current planet.
    virtual bool IsSure() const = 0;
    /// The server has told it for an order just before.
    virtual bool IsJustTold() const = 0;
    /// Waits until the server has told which planet is the current one. False when it does not.
    virtual Task<bool> BeSure(std::stop_token token) = 0;
};

}  // namespace zorna
