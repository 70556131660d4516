#include "practice/game/Fleets.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/fleets/FleetRecords.h"
#include "practice/game/fleets/Launch.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {
namespace {

using std::chrono::seconds;

/// A player who sends a fleet by himself, and what for.
struct Guest {
    const char* Side;
    std::int64_t PlayerId;
    Spot Home;
    int Mission;
    Units Ships;
    Amounts Cargo = {};
};

const std::vector<Guest>& Guests() {
    static const std::vector<Guest> guests{
        {"neutral", 103, {{4, 221, 9}}, kTransport, {{203, 12}}, {{"metal", 40000}, {"deuterium", 9000}}},
        {"hostile", 105, {{4, 221, 2}}, kAttack, {{204, 90}, {206, 30}}},
        {"friendly", 101, {{4, 221, 11}}, kHolding, {{207, 14}, {206, 40}}},
        {"hostile", 105, {{4, 221, 2}}, kEspionage, {{210, 5}}},
    };
    return guests;
}

Flight FlightOf(const Guest& guest, const Planet& target) {
    return {.OwnerId = guest.PlayerId,
        .Mission = guest.Mission,
        .From = guest.Home,
        .To = target.Where(),
        .Ships = guest.Ships,
        .Cargo = guest.Cargo};
}

/// A friend's attack, which the player can join.
Flight Strike(World& world) {
    Flight flight{.OwnerId = kFriend,
        .Mission = kUnionAttack,
        .From = {{4, 221, 11}},
        .To = {{4, 221, 2}},
        .Ships = {{206, 60}, {207, 12}},
        .UnionId = ++world.Fleets.LastUnion};
    world.Fleets.Unions.push_back({.Id = flight.UnionId,
        .OwnerId = kFriend,
        .Name = "Friends of 4:221",
        .Members = {kFriend, world.Player.Id()},
        .Target = flight.To});
    return flight;
}

seconds StayOf(const World& world, int mission) {
    return seconds(mission == kHolding ? std::llround(3600 / world.Planets.Speed) : 0);
}

/// The fleet of a stranger to one of the player's planets in his own galaxy. Another one comes each time.
void SendGuest(World& world, Moment start, std::size_t number) {
    const Guest& guest = Guests()[number % Guests().size()];
    std::vector<const Planet*> near;
    for (const Planet& planet : world.Planets.All) {
        if (planet.Where().At.Galaxy == guest.Home.At.Galaxy) {
            near.push_back(&planet);
        }
    }
    if (near.empty() || world.Planets.AreAsleep) {
        return;
    }
    Flight flight = FlightOf(guest, *near[number / 3 % near.size()]);
    flight.Schedule(start, WayOf(world, flight), StayOf(world, guest.Mission));
    if (flight.Arrival > world.Now()) {
        if (const auto home = GroundAt(world, guest.Home)) {
            Take(home->Has, flight.Ships);
        }
        SetOut(world, std::move(flight));
    }
}

void InviteMore(World& world, seconds each, std::size_t number) {
    SendGuest(world, world.Now(), number);
    world.After(each, [=](World& later) { InviteMore(later, each, number + 1); });
}

}  // namespace

FleetPlans::FleetPlans()
    : Templates{{"standard", {{{"id", 31}, {"name", "Harvest"}, {"ships", ToJson(Units{{202, 60}, {203, 40}})},
                                  {"expeditionTime", nullptr}, {"fleetSpeed", nullptr}},
                                 {{"id", 32}, {"name", "Raid"}, {"ships", ToJson(Units{{204, 400}, {206, 120}})},
                                     {"expeditionTime", nullptr}, {"fleetSpeed", nullptr}}}},
          {"expedition", {{{"id", 33}, {"name", "Far out"}, {"ships", ToJson(Units{{203, 20}, {206, 60}, {210, 1}})},
                             {"expeditionTime", 1}, {"fleetSpeed", 100}}}}} {}

Union* FleetState::FindUnion(std::int64_t id) {
    const auto found = std::ranges::find(Unions, id, &Union::Id);
    return found == Unions.end() ? nullptr : &*found;
}

void OrderFleets(World& world, const FleetOrder& order) {
    const Planet& planet = world.Planets.Find(order.PlanetId);
    for (int i = 0; i < order.Count; ++i) {
        const auto guest = std::ranges::find(Guests(), order.Side, &Guest::Side);
        if (guest == Guests().end() && order.Side != "own" && order.Side != "union") {
            throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
        }
        Flight flight =
            order.Side == "union" ? Strike(world)
            : guest != Guests().end()
                ? FlightOf(*guest, planet)
                : Flight{.OwnerId = world.Player.Id(),
                      .From = planet.Where(),
                      .To = {{4, 221, 11}},
                      .Ships = {{202, 5 + i}, {204, 10}},
                      .Cargo = {{"metal", 1000.0 + i}}};
        const seconds way = order.Way.value_or(WayOf(world, flight)) + seconds(i);
        flight.Schedule(world.Now(), way, StayOf(world, flight.Mission));
        SetOut(world, std::move(flight));
    }
}

void InviteGuests(World& world, seconds each) {
    // Some have set out before and are under way when the player comes, so that the first one arrives soon.
    constexpr std::size_t kBefore = 8;
    for (std::size_t number = 0; number < kBefore; ++number) {
        SendGuest(world, world.Now() - (kBefore - number) * each, number);
    }
    InviteMore(world, each, kBefore);
}

void TurnBack(World& world, Flight& flight) {
    const Moment now = world.Planets.Now;
    flight.Home = now + (std::min(now, flight.Arrival) - flight.Start);
    flight.Departure = now;
    flight.Now = Leg::Return;
    const std::int64_t left = std::exchange(flight.UnionId, 0);
    if (!std::ranges::count(world.Fleets.Flights, left, &Flight::UnionId)) {
        std::erase_if(world.Fleets.Unions, [&](const Union& each) { return each.Id == left; });
    }
}

bool HasFlights(const World& world, const Spot* spot) {
    return std::ranges::any_of(world.Fleets.Flights, [&](const Flight& flight) {
        return flight.OwnerId == world.Player.Id() && (!spot || flight.From == *spot || flight.To == *spot);
    });
}

bool IsUnderAttack(const World& world, const Spot& spot) {
    return std::ranges::any_of(world.Fleets.Flights, [&](const Flight& flight) {
        return flight.To == spot && flight.Now == Leg::Leave && SideOf(world, flight) == "hostile";
    });
}

}  // namespace zorna::practice
