#pragma once

#include <cstdint>

namespace zorna {

class EnableTrigger;

/// The player as the root of the game scene sees them.
class IGamePlayer {
public:
    virtual ~IGamePlayer() = default;
    virtual std::int64_t PlayerId() const = 0;
    /// Fetches what other players see of them too.
    virtual void LoadGameContext() = 0;

    /// For somebody who plays for the first time, or has not said yet how well they know the game.
    virtual bool IsIntroductionDue() const = 0;
    /// The introduction on screen; none when it cannot be shown now.
    virtual EnableTrigger* ShowIntroduction() = 0;
};

}  // namespace zorna
