#pragma once

#include <cstdint>

namespace zorna {

class EnableTrigger;

/// What the root of the game scene has to know of the player.
class IGamePlayer {
public:
    virtual ~IGamePlayer() = default;
    virtual std::int64_t PlayerId() const = 0;
    /// Fetches the player's profile, and no longer counts him as new.
    virtual void LoadGameContext() = 0;

    /// Whether the player plays for the first time, or has not said yet how well he knows the game.
    virtual bool IsIntroductionDue() const = 0;
    /// Shows the introduction and returns it; none when it cannot be shown now.
    virtual EnableTrigger* ShowIntroduction() = 0;
};

}  // namespace zorna
