#pragma once

#include <deque>

#include "core/results/Report.h"
#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "core/time/Clock.h"
#include "galaxy/records/GalaxyView.h"

namespace zorna {

class FleetModel;
class GalaxyController;
class GalaxyModel;
class GalaxyViewModel;
class PlanetModel;
class PlayerModel;
class SettingsModel;
class TechnologyModel;

/// The way through the galaxy, one solar system at a time. The one that was asked for last is shown, however late and
/// in which order the answers come; what was seen a moment ago shows at once.
class SystemBrowser final {
public:
    SystemBrowser(GalaxyController& galaxy, GalaxyModel& model, GalaxyViewModel& view, const PlayerModel& player,
        const PlanetModel& planet, const TechnologyModel& technologies, const FleetModel& fleets,
        const SettingsModel& settings);

    /// For as long as the subscription lives, the system is kept fresh where a look costs nothing.
    Subscription Open();
    void GoTo(const Coordinate& system);
    /// Goes to the system of the player's current planet.
    void GoHome();
    /// Looks at the system again, or waits for the look that is under way. The result comes when the player has
    /// arrived, or is back where he was.
    Observable<SuccessOrError<>> Refresh();

    /// The system that the player wants to see.
    const ReactiveProperty<Coordinate>& Place() const { return m_place; }
    /// The system that is shown. Until there is an answer, this is still the one before.
    const ReactiveProperty<std::optional<GalaxyView>>& Shown() const { return m_shown; }
    /// Set when more may have happened in the shown system since it was seen, and another look has its price: the
    /// player decides on that.
    const ReactiveProperty<std::optional<TimePoint>>& OldSince() const { return m_oldSince; }
    bool HasArrived() const { return m_shown.Value() && m_shown->value().IsOf(m_place.Value()); }
    /// Tells of a failed look while `Place` is still where the player wanted to be; then he goes back to where he was.
    const Observable<General::Error>& Failed() const { return m_failed; }

private:
    /// What goes on only while the screen of the galaxy is open.
    struct Visit {
        Lifetime Followers;
        Subscription Load;
        bool IsLoading = false;
        Subscription News;
    };
    struct Seen {
        GalaxyView View;
        TimePoint At;
    };

    /// What was seen of a system a moment ago; nothing when that is longer ago.
    const GalaxyView* Remembered(const Coordinate& system) const;
    Coordinate Wanted() const;
    void Follow(const std::shared_ptr<Visit>& visit);
    void Go();
    /// Refreshes the system by itself where a look costs nothing; elsewhere `OldSince` tells how old it is.
    void LookAgain();
    void Move();
    /// Asks for the system. This is a command, and those go one at a time: while one is under way the player may go on,
    /// and systems that he only passes are not asked for.
    void Load(Visit& visit);
    void End(const std::optional<SuccessOrError<GalaxyView>>& result);
    void Keep(const GalaxyView& view);

    GalaxyController& m_galaxy;
    GalaxyModel& m_model;
    GalaxyViewModel& m_view;
    const PlayerModel& m_player;
    const PlanetModel& m_planet;
    const TechnologyModel& m_technologies;
    const FleetModel& m_fleets;
    const SettingsModel& m_settings;
    std::weak_ptr<Visit> m_visit;
    ReactiveProperty<Coordinate> m_place;
    ReactiveProperty<std::optional<GalaxyView>> m_shown;
    ReactiveProperty<std::optional<TimePoint>> m_oldSince;
    Subject<General::Error> m_failed;
    Subject<SuccessOrError<>> m_ending;
    /// The systems that the player could see, the last one first, also those that he has only passed.
    std::deque<Seen> m_seen;
    Subscription m_landings;
};

}  // namespace zorna
