#pragma once

#include <optional>

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/Clock.h"

namespace zorna {

/// Which lifeforms the planet that the player looks at has.
enum class PlanetLife {
    /// No lifeform can settle there.
    Impossible,
    NotChosen,
    Present,
};

/// The fleet that arrives next.
struct NextMovement {
    /// The key of the mission's name.
    std::string MissionKey;
    TimePoint Arrival;
    /// The colour that says whose side the fleet is on, by its name in the theme.
    std::string Tone;
    /// The key of the word for what colour and direction say.
    std::string SideKey;
    bool IsReturning = false;
    bool operator==(const NextMovement&) const = default;
};

/// The news that the header and the menus show on every screen.
class IGameNews {
public:
    virtual ~IGameNews() = default;

    /// The number of fleets of all sides.
    virtual const ReactiveProperty<int>& FleetsUnderWay() const = 0;
    virtual const ReactiveProperty<std::optional<zorna::NextMovement>>& NextMovement() const = 0;
    /// The planets at which hostile fleets aim, in the server's order.
    virtual const ReactiveProperty<std::vector<std::int64_t>>& HostileTargets() const = 0;
    /// The server lets nobody attack at the moment.
    virtual const ReactiveProperty<bool>& IsAttackBlockActive() const = 0;
    virtual const ReactiveProperty<std::int64_t>& UnreadMessages() const = 0;
    virtual const ReactiveProperty<std::int64_t>& UnreadChatMessages() const = 0;
    /// The sum of what was bought and found.
    virtual const ReactiveProperty<double>& DideZizara() const = 0;

    virtual const ReactiveProperty<PlanetLife>& LifeOnPlanet() const = 0;
    virtual std::int64_t CurrentPlanet() const = 0;
    /// Gives the name of each planet or moon to which the player has come from another.
    virtual Observable<std::string> OnArrival() const = 0;
    /// Switches to a planet. Gives a result once the planet is there, or cannot be.
    virtual Observable<SuccessOrError<>> ChangeToPlanet(std::int64_t planet) = 0;
};

}  // namespace zorna
