#include "practice/game/fleets/FleetRecords.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/fleets/Voyages.h"
#include "practice/game/galaxy/Ground.h"

namespace zorna::practice {
namespace {

Json EndOf(World& world, const Spot& spot) {
    Json end{{"coordinates", spot.At}, {"type", spot.Type}, {"isSkinAnimated", false}, {"planetId", 0},
        {"planetName", ""}, {"playerId", 0}, {"playerName", ""}};
    if (const auto ground = GroundAt(world, spot)) {
        end.update({{"planetId", ground->Id}, {"planetName", ground->Name}, {"playerId", ground->OwnerId},
            {"playerName", NameOf(world, ground->OwnerId)}, {"imageInformation", ground->Look}});
        end.update(ground->Skin);
    }
    return end;
}

bool IsOwn(const World& world, const Flight& flight) { return flight.OwnerId == world.Player.Id(); }

Json ActionsOn(const World& world, const Flight& flight) {
    Json actions = Json::array();
    const Union* joined = nullptr;
    for (const Union& each : world.Fleets.Unions) {
        joined = each.Id == flight.UnionId ? &each : joined;
    }
    if (!IsOwn(world, flight)) {
        actions.push_back("Message");
        if (SideOf(world, flight) == "hostile") {
            actions.push_back("Spy");
        }
        if (joined && std::ranges::count(joined->Members, world.Player.Id())) {
            actions.push_back("JoinUnion");
        }
        return actions;
    }
    if (flight.Now != Leg::Return && flight.Mission != kMissiles) {
        actions.push_back("Recall");
    }
    if (flight.Now == Leg::Leave && joined) {
        actions.push_back(joined->OwnerId == flight.OwnerId ? "EditUnion" : "JoinUnion");
    } else if (flight.Now == Leg::Leave && flight.Mission == kAttack) {
        actions.push_back("CreateUnion");
    }
    return actions;
}

const char* NameOf(const Flight& flight, Leg leg) {
    return leg == Leg::Return               ? "Return"
           : leg == Leg::Hold               ? (flight.Mission == kExpedition ? "Search" : "Hold")
           : flight.Mission == kMissiles    ? "MissileAttack"
           : flight.Mission == kUnionAttack ? "FederationAttack"
                                            : "Leave";
}

Json RecordOf(World& world, const Flight& flight, Leg leg) {
    const Moment start = leg == Leg::Leave ? flight.Start : leg == Leg::Hold ? flight.Arrival : flight.Departure;
    const Moment end = leg == Leg::Leave ? flight.Arrival : leg == Leg::Hold ? flight.Departure : flight.Home;
    Json record{
        {"eventId", flight.Id * 10 + static_cast<int>(leg)},
        {"fleetId", flight.Id},
        {"operationStartTime", UnixTime(start)},
        {"operationCompletionTime", UnixTime(end)},
        {"operation", NameOf(flight, leg)},
        {"ownFleet", IsOwn(world, flight)},
        {"missionId", flight.Mission},
        {"missionType", SideOf(world, flight)},
        {"totalUnitCount", SumOf(flight.Ships)},
        {"showOutlawWarning", false},
        {"actions", leg == flight.Now ? ActionsOn(world, flight) : Json::array()},
        {"origin", EndOf(world, flight.From)},
        {"target", EndOf(world, flight.To)},
        {"ships", ToJson(flight.Ships)},
        {"cargo", ToJson(flight.Cargo)},
    };
    for (const Union& joined : world.Fleets.Unions) {
        if (joined.Id == flight.UnionId) {
            record["union"] = {{"id", joined.Id}, {"owner", joined.OwnerId == world.Player.Id()},
                {"member", std::ranges::count(joined.Members, world.Player.Id()) > 0}};
        }
    }
    return record;
}

/// Whether the player sees a fleet. Those of strangers concern him until they turn back; so do the unions to which he
/// is invited.
bool IsSeen(const World& world, const Flight& flight) {
    const auto isInvited = [&](const Union& joined) {
        return joined.Id == flight.UnionId && std::ranges::count(joined.Members, world.Player.Id());
    };
    return IsOwn(world, flight) ||
           (flight.Now != Leg::Return && (std::ranges::count(world.Planets.All, flight.To, &Planet::Where) ||
                                             std::ranges::any_of(world.Fleets.Unions, isInvited)));
}

}  // namespace

std::string SideOf(const World& world, const Flight& flight) {
    if (IsOwn(world, flight)) {
        return "friendly";
    }
    if (!std::ranges::count(world.Planets.All, flight.To, &Planet::Where)) {
        return "neutral";
    }
    return flight.Mission == kMissiles || MissionOf(flight.Mission).IsHostile ? "hostile"
           : flight.Mission == kHolding                                       ? "friendly"
                                                                              : "neutral";
}

Json PresentLegOf(World& world, const Flight& flight) { return RecordOf(world, flight, flight.Now); }

Json OperationsOf(World& world) {
    std::vector<Json> legs;
    for (const Flight& flight : world.Fleets.Flights) {
        if (!IsSeen(world, flight)) {
            continue;
        }
        for (const Leg leg : {Leg::Leave, Leg::Hold, Leg::Return}) {
            const bool isAhead = leg >= flight.Now && (leg != Leg::Hold || flight.Departure > flight.Arrival);
            const bool isKnown = leg != Leg::Return || (IsOwn(world, flight) && flight.ComesBack());
            if (isAhead && (isKnown || flight.Now == Leg::Return)) {
                legs.push_back(RecordOf(world, flight, leg));
            }
        }
    }
    std::ranges::stable_sort(
        legs, {}, [](const Json& leg) { return leg.at("operationCompletionTime").get<std::int64_t>(); });
    return legs;
}

}  // namespace zorna::practice
