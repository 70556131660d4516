#include "practice/game/Fleets.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/fleets/FleetRecords.h"
#include "practice/game/fleets/Launch.h"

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

void SendGuest(World& world, const Guest& guest, const Planet& target, seconds way) {
    Flight flight{.OwnerId = guest.PlayerId,
        .Mission = guest.Mission,
        .From = guest.Home,
        .To = target.Where(),
        .Ships = guest.Ships,
        .Cargo = guest.Cargo};
    flight.Schedule(world.Planets.Now, way, seconds(guest.Mission == kHolding ? 3600 : 0));
    SetOut(world, std::move(flight));
}

void InviteToUnion(World& world, seconds way) {
    const Spot target{{4, 221, 2}};
    auto& fleets = world.Fleets;
    fleets.Unions.push_back(
        {++fleets.LastUnion, kFriend, "Friends of 4:221", {kFriend, world.Player.Id()}, target, world.Now() + way});
    Flight flight{.OwnerId = kFriend,
        .Mission = kUnionAttack,
        .From = {{4, 221, 11}},
        .To = target,
        .Ships = {{206, 60}, {207, 12}},
        .UnionId = fleets.LastUnion};
    flight.Schedule(world.Now(), way);
    SetOut(world, std::move(flight));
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
        const seconds way = order.Way + seconds(i);
        if (order.Side == "union") {
            InviteToUnion(world, way);
            continue;
        }
        if (order.Side != "own") {
            const auto guest = std::ranges::find(Guests(), order.Side, &Guest::Side);
            if (guest == Guests().end()) {
                throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
            }
            SendGuest(world, *guest, planet, way);
            continue;
        }
        Flight flight{.OwnerId = world.Player.Id(),
            .From = planet.Where(),
            .To = {{4, 221, 11}},
            .Ships = {{202, 5 + i}, {204, 10}},
            .Cargo = {{"metal", 1000.0 + i}}};
        flight.Schedule(world.Planets.Now, way);
        SetOut(world, std::move(flight));
    }
}

void InviteGuests(World& world, seconds each) {
    const auto number = static_cast<std::size_t>(world.Fleets.LastFlight);
    const auto& planets = world.Planets.All;
    SendGuest(world, Guests()[number % Guests().size()], planets[number / 3 % planets.size()],
        std::max(seconds(std::llround(900 / world.Planets.Speed)), seconds(5)));
    world.After(each, [each](World& later) { InviteGuests(later, each); });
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
