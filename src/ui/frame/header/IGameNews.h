#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// What the game tells the player wherever they are, in the header and the menus.
class IGameNews {
public:
    virtual ~IGameNews() = default;

    /// The planets at which hostile fleets aim, the next arrival first.
    virtual const ReactiveProperty<std::vector<std::string>>& HostileTargets() const = 0;
    /// The server lets nobody attack at the moment.
    virtual const ReactiveProperty<bool>& IsAttackBlockActive() const = 0;
    virtual const ReactiveProperty<std::int64_t>& UnreadMessages() const = 0;
    virtual const ReactiveProperty<std::int64_t>& UnreadChatMessages() const = 0;
    /// Bought and found together.
    virtual const ReactiveProperty<double>& DideZizara() const = 0;

    virtual std::string CurrentPlanet() const = 0;
    /// Signals once the planet is there, or cannot be.
    virtual Observable<Unit> ChangeToPlanet(const std::string& planet) = 0;
};

}  // namespace zorna
