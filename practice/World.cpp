#include "practice/World.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <ranges>
#include <utility>

#include "practice/game/Standings.h"
#include "practice/game/fleets/Arrivals.h"
#include "practice/game/fleets/Wrecks.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/galaxy/Relocations.h"
#include "practice/game/mail/Reports.h"

namespace zorna::practice {
namespace {

/// A planet of the player's at a place of the galaxy, with a few buildings and some room.
Planet PlanetOf(const Site& site, int id) {
    Planet planet{.Id = id, .Record = FaceOf(site), .Fields = 190, .Has = site.Has, .Stock = site.Stock};
    planet.Record.erase("flags");
    planet.Record.update({{"size", 12000}, {"temperature", TemperatureAt(site.Where.At)}});
    return planet;
}

/// Does this for every account that has signed in here.
template <class Act>
void InTurn(World& world, Act act) {
    std::vector<std::int64_t> players{world.Player.Id()};
    std::ranges::copy(world.Others | std::views::keys, std::back_inserter(players));
    for (const std::int64_t player : players) {
        const Turn turn(world, player);
        act();
    }
}

void LivePlanets(World& world, Moment moment) {
    InTurn(world, [&] {
        world.Planets.LiveUntil(world, moment);
        const std::int64_t player = world.Player.Id();
        for (const Order& order : std::exchange(world.Planets.Finished, {})) {
            CountAsBuilt(world, player, order);
            if (world.Settings.Record.at("messages").at("economyMessagesEnabled")) {
                Tell(world, player, FinishedOrder(world, order));
            }
        }
    });
}

void TendPlanets(World& world) {
    InTurn(world, [&] {
        for (Planet& planet : world.Planets.All) {
            if (const std::int64_t delivered = TendWrecks(world, planet)) {
                Tell(world, world.Player.Id(),
                    {{"type", "repairDockShipsDelivered"}, {"spaceObject", ReportedPlace(world, planet.Where())},
                        {"totalNumberOfShipsDelivered", delivered}});
            }
        }
        TendRelocations(world);
    });
}

}  // namespace

World::World()
    : m_universes(std::make_unique<UniversesState>(*this))
    , Universes(*m_universes) {
    Began = Now() - std::chrono::days(Lobby.Servers.front().AgeInDays);
    CountPossessions(*this);
    AddStrangers(Galaxy);
    BeginOrders(*this);
}

World::World(UniversesState& universes, const LobbyServer& server)
    : Universe(GalaxyState(server.Players, server.Locale.substr(0, 2)))
    , Universes(universes) {
    Planets.Now = universes.First.Now();
    Began = Now() - std::chrono::days(server.AgeInDays);
    StaticData.Settings = universes.SettingsOf(server);
}

const Seat* World::FindSeat(std::int64_t playerId) const {
    const auto other = Others.find(playerId);
    return other != Others.end() ? &other->second : playerId == Player.Id() ? this : nullptr;
}

World& World::operator=(const World& other) {
    if (this != &other) {
        static_cast<Universe&>(*this) = other;
        static_cast<CommonState&>(Universes) = other.Universes;
        Universes.Younger.clear();
    }
    return *this;
}

void World::After(std::chrono::seconds time, std::function<void(World&)> happens) {
    Agenda.emplace(Now() + time, std::move(happens));
}

void World::LiveUntil(Moment moment) {
    auto& flights = Fleets.Flights;
    while (true) {
        const auto next = std::ranges::min_element(flights, {}, &Flight::NextStop);
        const Moment stop = next == flights.end() ? Moment::max() : next->NextStop();
        const Moment plan = Agenda.empty() ? Moment::max() : Agenda.begin()->first;
        if (std::min(stop, plan) > moment) {
            break;
        }
        LivePlanets(*this, std::min(stop, plan));
        if (plan <= stop) {
            Agenda.extract(Agenda.begin()).mapped()(*this);
            continue;
        }
        Flight flight = std::move(*next);
        flights.erase(next);
        const Turn turn(*this, flight.OwnerId);
        if (Continue(*this, flight)) {
            flights.push_back(std::move(flight));
        }
    }
    LivePlanets(*this, moment);
    TendPlanets(*this);
}

void World::SetSpeed(double speed) {
    const double pace = Planets.Speed / speed;
    Planets.SetSpeed(speed);
    for (auto& [id, seat] : Others) {
        seat.Planets.SetSpeed(speed);
    }
    const auto quicken = [&](Moment& moment) {
        const auto distance = static_cast<double>((moment - Now()).count()) * pace;
        moment = Now() + std::chrono::seconds(std::llround(distance));
    };
    for (Flight& flight : Fleets.Flights) {
        for (Moment* moment : {&flight.Start, &flight.Arrival, &flight.Departure, &flight.Home}) {
            quicken(*moment);
        }
    }
    for (Union& each : Fleets.Unions) {
        quicken(each.Arrival);
    }
}

Turn::Turn(World& world, std::int64_t playerId)
    : m_world(world) {
    if (const auto seat = world.Others.find(playerId); seat != world.Others.end()) {
        m_given = world.Player.Id();
        // The account that was playing waits among the others, under its own id.
        std::swap(static_cast<Seat&>(world), seat->second);
        auto node = world.Others.extract(seat);
        node.key() = m_given;
        world.Others.insert(std::move(node));
    }
}

Turn::~Turn() {
    if (m_given) {
        const std::int64_t leaving = m_world.Player.Id();
        auto node = m_world.Others.extract(m_given);
        std::swap(static_cast<Seat&>(m_world), node.mapped());
        node.key() = leaving;
        m_world.Others.insert(std::move(node));
    }
}

void TakeOver(World& world, std::int64_t playerId) {
    const Neighbour* neighbour = world.Galaxy.FindPlayer(playerId);
    if (!neighbour || playerId == world.Player.Id() || world.Others.contains(playerId)) {
        return;
    }
    // He keeps what everybody has seen of him.
    Seat seat;
    Json face = FaceOf(world, playerId);
    face.erase("highscore");
    seat.Player.Record.update(face);
    seat.Player.Record.update({{"alliance", face.value("alliance", Json())}, {"status", Json::array()},
        {"platformAccountId", face.at("platformUserId")}, {"profilePicture", PortraitOf(world, playerId)}});
    seat.Player.EarnHonour(PointsOf(world, playerId, "honor") - seat.Player.Honour());
    seat.Profile.Title = TitleOf(world, playerId);
    seat.Planets.All.clear();
    seat.Planets.Speed = world.Planets.Speed;
    seat.Planets.Now = world.Now();
    for (auto site = world.Galaxy.Sites.begin(); site != world.Galaxy.Sites.end();) {
        if (site->second.OwnerId == playerId) {
            // The number is far from those of other players' planets.
            const int id = static_cast<int>(playerId * 100 + static_cast<std::int64_t>(seat.Planets.All.size()));
            seat.Planets.All.push_back(PlanetOf(site->second, id));
            site = world.Galaxy.Sites.erase(site);
        } else {
            ++site;
        }
    }
    seat.Player.Record["homeSpaceObjectId"] = seat.Player.Record["currentSpaceObjectId"] = seat.Planets.All.at(0).Id;
    world.Others.emplace(playerId, std::move(seat));
}

}  // namespace zorna::practice
