#include "galaxy/controllers/SystemBrowser.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "fleet/models/FleetModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/models/GalaxyViewModel.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// A refresh of the game changes several things one after the other. Changes within this time lead to one look.
constexpr Milliseconds kBurst = 1s;
constexpr Milliseconds kMoment = 1min;
constexpr std::size_t kMostSeen = 30;
/// Each look into another system costs some deuterium.
constexpr const char* kCannotPay = "MISSING_RESOURCES";

using Obstacle = Galaxy::NotPossibleReasons::Reason::ReasonType;

}  // namespace

SystemBrowser::SystemBrowser(GalaxyController& galaxy, GalaxyModel& model, GalaxyViewModel& view,
    const PlayerModel& player, const PlanetModel& planet, const TechnologyModel& technologies, const FleetModel& fleets,
    const SettingsModel& settings)
    : m_galaxy(galaxy)
    , m_model(model)
    , m_view(view)
    , m_player(player)
    , m_planet(planet)
    , m_technologies(technologies)
    , m_fleets(fleets)
    , m_settings(settings) {
    m_landings = m_fleets.Grouped()
                     .WithPrevious()
                     .Filter([](const auto& change) { return change.first.size() > change.second.size(); })
                     .Subscribe([this](const auto&) {
                         for (Seen& each : m_seen) {
                             each.View.Forget(Obstacle::FleetLimit);
                         }
                     });
}

Coordinate SystemBrowser::Wanted() const {
    if (m_view.System) {
        return {m_view.System->Galaxy, m_view.System->System};
    }
    const auto& player = m_player.Player().Value();
    const Player::SpaceObject* home = player ? player->CurrentPlanet() : nullptr;
    return home != nullptr ? Coordinate{home->Coordinates.Galaxy, home->Coordinates.System} : Coordinate();
}

Subscription SystemBrowser::Open() {
    auto visit = std::make_shared<Visit>();
    m_visit = visit;
    m_shown = std::nullopt;
    Move();
    Refresh();
    Follow(visit);
    return Subscription(MakeLink([visit]() mutable { visit.reset(); }));
}

void SystemBrowser::Follow(const std::shared_ptr<Visit>& visit) {
    // The view that the model has at first may be hours old, and a new one is being asked for already.
    const auto isNews = std::make_shared<bool>(false);
    m_model.Galaxy()
        .NotNull()
        .Subscribe([this, isNews](const auto& view) {
            if (*isNews) {
                Keep(*view);
            }
        })
        .AddTo(visit->Followers);
    WhenAny(m_fleets.FleetOperations(), m_planet.Orders(), m_planet.CurrentSpaceObject(), m_technologies.Technologies(),
        m_player.Player(), m_settings.Galaxy())
        .Subscribe([this, isNews, open = std::weak_ptr(visit)](Unit) {
            if (const auto visit = open.lock(); visit && *isNews) {
                visit->News = Clock::Current().After(kBurst, [this] { LookAgain(); });
            }
        })
        .AddTo(visit->Followers);
    *isNews = true;
    m_planet.IsSwitchingPlanets.WithPrevious()
        .Subscribe([this](const auto& change) {
            if (change.first && !change.second) {
                // What can be done at each position depends on where the player is.
                m_seen.clear();
                GoHome();
            }
        })
        .AddTo(visit->Followers);
}

void SystemBrowser::GoTo(const Coordinate& system) {
    m_view.System = system;
    Go();
}

void SystemBrowser::GoHome() {
    m_view.Reset();
    Go();
}

void SystemBrowser::Go() {
    Move();
    Refresh();
}

Observable<SuccessOrError<>> SystemBrowser::Refresh() {
    if (const auto& vacation = m_settings.Vacation().Value(); vacation && vacation->Enabled) {
        return {};
    }
    const Subject<SuccessOrError<>> ending = m_ending;
    const auto visit = m_visit.lock();
    if (visit && !visit->IsLoading) {
        Load(*visit);
    }
    return ending;
}

void SystemBrowser::LookAgain() {
    if (m_galaxy.IsFree(m_place.Value())) {
        Refresh();
        return;
    }
    const auto seen =
        std::ranges::find_if(m_seen, [this](const Seen& each) { return each.View.IsOf(m_place.Value()); });
    if (seen != m_seen.end()) {
        m_oldSince = seen->At;
        seen->View.Forget(Obstacle::MissingResources);
        if (HasArrived()) {
            m_shown = seen->View;
        }
    }
}

const GalaxyView* SystemBrowser::Remembered(const Coordinate& system) const {
    const TimePoint now = Clock::Current().UtcNow();
    const auto seen = std::ranges::find_if(
        m_seen, [&](const Seen& each) { return each.View.IsOf(system) && each.At <= now && now - each.At < kMoment; });
    return seen != m_seen.end() ? &seen->View : nullptr;
}

void SystemBrowser::Move() {
    const Coordinate place = Wanted();
    m_place = place;
    m_oldSince = std::nullopt;
    if (const GalaxyView* seen = Remembered(place)) {
        m_shown = *seen;
    }
}

void SystemBrowser::Load(Visit& visit) {
    const Coordinate place = m_place.Value();
    visit.IsLoading = true;
    visit.Load = FirstOrNone(m_galaxy.UpdateGalaxyView(place)).Subscribe([this, &visit, place](const auto& result) {
        visit.IsLoading = false;
        if (place == m_place.Value()) {
            End(result);
        } else {
            Load(visit);
        }
    });
}

void SystemBrowser::End(const std::optional<SuccessOrError<GalaxyView>>& result) {
    if (IsSuccess(result)) {
        // The model tells its followers only of a view that differs from the last one, but this one is fresh, too.
        Keep(result->Success());
    }
    const Subject<SuccessOrError<>> ending = std::exchange(m_ending, {});
    std::optional<TimePoint> since;
    if (result && !result->IsSuccess()) {
        // A player who cannot pay for the look goes back to the last system that he could see. Otherwise he stays where
        // he wanted to be.
        const bool isShutOut = result->Error().Message() == kCannotPay;
        const auto seen = std::ranges::find_if(
            m_seen, [&](const Seen& each) { return isShutOut || each.View.IsOf(m_place.Value()); });
        if (seen != m_seen.end() && (isShutOut || !m_shown.Value())) {
            m_shown = seen->View;
            since = seen->At;
        }
        m_failed.OnNext(result->Error());
    }
    if (const auto& shown = m_shown.Value(); !IsSuccess(result) && shown && !HasArrived()) {
        m_view.System = {shown->Galaxy, shown->System};
        Move();
    }
    if (since) {
        m_oldSince = since;
    }
    if (result) {
        ending.OnNext(result->IsSuccess() ? SuccessOrError<>(true) : SuccessOrError<>(result->Error()));
    }
    ending.OnCompleted();
}

void SystemBrowser::Keep(const GalaxyView& view) {
    std::erase_if(m_seen, [&](const Seen& each) { return each.View.IsOf({view.Galaxy, view.System}); });
    m_seen.push_front({view, Clock::Current().UtcNow()});
    if (m_seen.size() > kMostSeen) {
        m_seen.pop_back();
    }
    if (view.IsOf(m_place.Value())) {
        m_shown = view;
        m_oldSince = std::nullopt;
    }
}

}  // namespace zorna
