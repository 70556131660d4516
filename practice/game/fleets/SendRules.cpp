#include "practice/game/fleets/SendRules.h"

#include <algorithm>
#include <functional>

#include "practice/World.h"
#include "practice/game/galaxy/Ground.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

const Neighbour* OwnerOf(const Voyage& voyage) { return OwnerAt(voyage.In, voyage.To); }
bool IsOwn(const Voyage& voyage) { return voyage.In.Planets.FindAt(voyage.To) != nullptr; }
bool IsHostile(const Voyage& voyage) { return MissionOf(voyage.Mission).IsHostile; }
bool HasOwner(const Voyage& voyage, const char* status) {
    const Neighbour* owner = OwnerOf(voyage);
    return owner && owner->Is(status);
}
bool FitsType(const Voyage& voyage) { return std::ranges::count(MissionOf(voyage.Mission).Types, voyage.To.Type) > 0; }
std::int64_t Count(const Voyage& voyage, const std::function<bool(const Flight&)>& fits) {
    return std::ranges::count_if(voyage.In.Fleets.Flights, fits);
}
std::int64_t CountOwn(const Voyage& voyage, int mission) {
    return Count(voyage, [&](const Flight& flight) {
        return flight.OwnerId == voyage.In.Player.Id() && (mission == 0 || flight.Mission == mission);
    });
}
const Json& FleetSetting(const Voyage& voyage, const char* name) {
    return voyage.In.StaticData.Settings.at("fleets").at(name);
}
const Union* UnionOf(const Voyage& voyage) { return voyage.In.Fleets.FindUnion(voyage.UnionId); }

bool IsOutOfRange(const Voyage& voyage) {
    const Json& limits = voyage.In.StaticData.Settings.at("galaxy");
    const auto& [galaxy, system, position] = voyage.To.At;
    return galaxy < 1 || galaxy > limits.at("maxGalaxy") || system < 1 || system > limits.at("maxSystem") ||
           position < 1 || position > kDeepSpace;
}
bool IsItself(const Voyage& voyage) { return voyage.To == voyage.From.Where(); }
bool IsFighting(const Voyage& voyage) { return voyage.In.Fleets.AreShipsOccupied; }
bool IsUnknownMission(const Voyage& voyage) { return MissionOf(voyage.Mission).Id != voyage.Mission; }
bool IsEmptyFleet(const Voyage& voyage) { return SumOf(voyage.Ships) < 1; }
bool IsWrongType(const Voyage& voyage) { return !FitsType(voyage); }
bool IsInhabited(const Voyage& voyage) {
    return voyage.Mission == kColonization && (IsOwn(voyage) || OwnerOf(voyage) != nullptr);
}
bool IsOwnButShouldNot(const Voyage& voyage) {
    return IsOwn(voyage) && voyage.Mission != kTransport && voyage.Mission != kDeployment;
}
bool IsForeignButShouldNot(const Voyage& voyage) { return voyage.Mission == kDeployment && OwnerOf(voyage) != nullptr; }
bool IsOnVacation(const Voyage& voyage) { return HasOwner(voyage, "vacation"); }
bool IsOfAdmin(const Voyage& voyage) { return HasOwner(voyage, "admin"); }
bool IsProtected(const Voyage& voyage) { return IsHostile(voyage) && HasOwner(voyage, "noob"); }
bool IsBanned(const Voyage& voyage) {
    return IsHostile(voyage) && voyage.Mission != kEspionage && voyage.In.System.AttackBlock;
}
/// Whether the target belongs to a player who uses the same connection, as Castor Vega does.
bool IsOfHousehold(const Voyage& voyage) {
    const Neighbour* owner = OwnerOf(voyage);
    return owner && owner->Name == "Castor Vega";
}
bool IsStranger(const Voyage& voyage) {
    const Neighbour* owner = OwnerOf(voyage);
    return voyage.Mission == kHolding && owner && !IsFriend(voyage.In, *owner);
}
bool LacksShipType(const Voyage& voyage) {
    const auto& needs = MissionOf(voyage.Mission).Needs;
    return !needs.empty() && std::ranges::none_of(voyage.Ships, [&](const auto& ship) {
        return ship.second > 0 && std::ranges::count(needs, ship.first);
    });
}
bool HasStationaryShips(const Voyage& voyage) {
    return std::ranges::any_of(voyage.Ships, [](const auto& ship) { return !CanFly(TechnologyOf(ship.first)); });
}
bool IsUnmanned(const Voyage& voyage) {
    return (voyage.Mission == kExpedition || voyage.Mission == kHolding) &&
           std::ranges::all_of(voyage.Ships, [](const auto& ship) { return ship.first == kProbe || ship.second == 0; });
}
bool IsReserved(const Voyage& voyage) {
    return voyage.In.Galaxy.Reserved.contains(voyage.To.At) ||
           std::ranges::any_of(voyage.In.Planets.All, [&](const Planet& planet) {
               return !planet.Relocation.is_null() &&
                      planet.Relocation.value("targetCoordinates", Place()) == voyage.To.At;
           });
}
bool IsTooExtreme(const Voyage& voyage) {
    return voyage.Mission == kColonization &&
           voyage.In.Planets.Level(voyage.From, kAstrophysics) < AstrophysicsToSettle(voyage.To.At);
}
bool IsIgnorantOfSpace(const Voyage& voyage) {
    return voyage.To.At.Position == kDeepSpace && voyage.In.Planets.Level(voyage.From, kAstrophysics) < 1;
}
bool HasTooManyExpeditions(const Voyage& voyage) {
    return voyage.Mission == kExpedition && CountOwn(voyage, kExpedition) >= ExpeditionSlots(voyage.In);
}
bool IsOddSpeed(const Voyage& voyage) { return voyage.Speed < 10 || voyage.Speed > 100 || voyage.Speed % 10 != 0; }
bool IsOddStay(const Voyage& voyage) { return !std::ranges::count(voyage.HoursOffered(), voyage.Hours); }
bool HasEnoughDefenders(const Voyage& voyage) {
    return voyage.Mission == kHolding && Count(voyage, [&](const Flight& flight) {
        return flight.Mission == kHolding && flight.To == voyage.To;
    }) >= FleetSetting(voyage, "maxNumberOfDefendingFleets").get<std::int64_t>();
}
bool IsNotInvited(const Voyage& voyage) {
    const Union* joined = UnionOf(voyage);
    return joined && !std::ranges::count(joined->Members, voyage.In.Player.Id());
}
bool HasUnionEnoughMembers(const Voyage& voyage) {
    const Union* joined = UnionOf(voyage);
    return joined && joined->Members.size() > FleetSetting(voyage, "maxNumberOfAttackingPlayers").get<std::size_t>();
}
bool HasUnionEnoughFleets(const Voyage& voyage) {
    return voyage.UnionId && Count(voyage, [&](const Flight& flight) { return flight.UnionId == voyage.UnionId; }) >=
                                 FleetSetting(voyage, "maxNumberOfAttackingFleets").get<std::int64_t>();
}
/// The others of a union wait no longer than a third of the way that is left.
bool IsTooSlowForUnion(const Voyage& voyage) {
    const Union* joined = UnionOf(voyage);
    return joined && 3 * voyage.Way() > 4 * (joined->Arrival - voyage.In.Planets.Now);
}
bool IsBashing(const Voyage& voyage) {
    return IsHostile(voyage) && voyage.Mission != kEspionage && IsBashingLimitReached(voyage.In, voyage.To);
}
bool HasTooManyFleets(const Voyage& voyage) { return CountOwn(voyage, 0) >= FleetSlots(voyage.In); }
bool LacksShips(const Voyage& voyage) {
    return std::ranges::any_of(
        voyage.Ships, [&](const auto& ship) { return ship.second > voyage.From.Level(ship.first); });
}
bool LacksCargo(const Voyage& voyage) {
    return std::ranges::any_of(voyage.Cargo, [&](const auto& load) {
        const auto there = voyage.From.Stock.find(load.first);
        return load.second > 0 && (there == voyage.From.Stock.end() || there->second < load.second);
    });
}
bool LacksFuelRoom(const Voyage& voyage) { return voyage.Fuel() > voyage.FuelCapacity(); }
bool LacksFuel(const Voyage& voyage) {
    const auto loaded = voyage.Cargo.find("deuterium");
    const auto there = voyage.From.Stock.find("deuterium");
    return (there == voyage.From.Stock.end() ? 0 : there->second) <
           static_cast<double>(voyage.Fuel()) + (loaded == voyage.Cargo.end() ? 0 : loaded->second);
}
bool LacksRoom(const Voyage& voyage) { return SumOf(voyage.Cargo) > static_cast<double>(voyage.CargoCapacity()); }
bool IsTooEarlyForBirthday(const Voyage& voyage) {
    return voyage.To.At == kBirthdayPlanet && !voyage.In.Galaxy.IsEventRunning;
}
bool IsTooEarlyForDarkMatter(const Voyage& voyage) {
    const auto debris = voyage.In.Galaxy.Debris.find(voyage.To.At);
    return voyage.To.Type == "debris" && debris != voyage.In.Galaxy.Debris.end() &&
           debris->second.contains("darkMatter") && !voyage.In.Galaxy.IsEventRunning;
}

Json TechnologyList(const std::vector<int>& ids) {
    Json list = Json::array();
    for (const int id : ids) {
        list.push_back({{"technologyId", id}});
    }
    return list;
}
Json NeededShips(const Voyage& voyage) {
    return {{"requiredShipTypes", TechnologyList(MissionOf(voyage.Mission).Needs)}};
}
Json MovableShips(const Voyage&) {
    std::vector<int> ids;
    for (const Technology& technology : AllTechnologies()) {
        if (CanFly(technology)) {
            ids.push_back(technology.Id);
        }
    }
    return {{"allowedShipTypes", TechnologyList(ids)}};
}
Json FittingTypes(const Voyage& voyage) { return {{"allowedSpaceObjectTypes", MissionOf(voyage.Mission).Types}}; }
Json PresentResources(const Voyage& voyage) { return {{"resources", ToJson(voyage.From.Stock)}}; }

struct Rule {
    const char* ErrorType;
    bool (*Forbids)(const Voyage&);
    Json (*Details)(const Voyage&) = nullptr;
};

void Require(const std::vector<Rule>& rules, const Voyage& voyage) {
    const auto broken = std::ranges::find_if(rules, [&](const Rule& rule) { return rule.Forbids(voyage); });
    if (broken != rules.end()) {
        throw Refusal{409, {broken->ErrorType}, broken->Details ? broken->Details(voyage) : Json::object()};
    }
}

/// The rules that decide which missions are offered.
const std::vector<Rule>& RulesOfMissions() {
    static const std::vector<Rule> rules{
        {"TARGET_COORDINATES_OUT_OF_RANGE", IsOutOfRange},
        {"SAME_SOURCE_AND_TARGET", IsItself},
        {"MISSION_DISABLED", IsUnknownMission},
        {"MISSION_RESTRICTED_TARGET_TYPES", IsWrongType, FittingTypes},
        {"POSITION_INHABITED", IsInhabited},
        {"OWN_SPACE_OBJECT_MISSION_NOT_ALLOWED", IsOwnButShouldNot},
        {"MISSION_ONLY_ON_OWN_SPACE_OBJECT", IsForeignButShouldNot},
        {"TARGET_PLAYER_VACATION_MODE", IsOnVacation},
        {"TARGET_PLAYER_IS_ADMIN", IsOfAdmin},
        {"TARGET_PLAYER_NOOB_PROTECTED", IsProtected},
        {"ATTACK_BAN", IsBanned},
        {"MULTI_ALERT", IsOfHousehold},
        {"HOLD_NOT_ALLOWED", IsStranger},
        {"SHIP_TYPES_REQUIRED", LacksShipType, NeededShips},
        {"SHIP_TYPES_RESTRICTED", HasStationaryShips, MovableShips},
        {"MANNED_SHIP_REQUIRED", IsUnmanned},
        {"PLANET_MOVE_ALREADY_RESERVED", IsReserved},
        {"EXPEDITION_INSUFFICIENT_ASTROPHYSICS", IsIgnorantOfSpace},
    };
    return rules;
}

const std::vector<Rule>& RulesOfSending() {
    static const std::vector<Rule> rules{
        {"FLEET_OCCUPIED", IsFighting},
        {"NO_SHIP_SELECTED", IsEmptyFleet},
        {"COLONIZE_EXTREME_POSITION_INSUFFICIENT_ASTROPHYSICS", IsTooExtreme},
        {"EXPEDITION_LIMIT", HasTooManyExpeditions},
        {"SPEED_NOT_ALLOWED", IsOddSpeed},
        {"HOLDING_TIME_NOT_ALLOWED", IsOddStay},
        {"HOLD_DEFENDERS_LIMIT", HasEnoughDefenders},
        {"UNION_FLEET_NOT_INVITED", IsNotInvited},
        {"UNION_MEMBER_LIMIT", HasUnionEnoughMembers},
        {"UNION_FLEET_LIMIT", HasUnionEnoughFleets},
        {"UNION_FLEET_TOO_SLOW", IsTooSlowForUnion},
        {"BASHING_LIMIT_REACHED", IsBashing},
        {"FLEET_LIMIT", HasTooManyFleets},
        {"NOT_ENOUGH_SHIPS", LacksShips},
        {"INSUFFICIENT_RESOURCES", LacksCargo, PresentResources},
        {"INSUFFICIENT_FUEL_CAPACITY", LacksFuelRoom},
        {"INSUFFICIENT_FUEL", LacksFuel},
        {"INSUFFICIENT_CARGO_CAPACITY", LacksRoom},
    };
    return rules;
}

const std::vector<Rule>& RulesOfTargets() {
    static const std::vector<Rule> rules{
        {"TARGET_COORDINATES_SAME_AS_SOURCE", IsItself},
        {"TARGET_PLAYER_VACATION_MODE", IsOnVacation},
        {"EXPEDITION_INSUFFICIENT_ASTROPHYSICS", IsIgnorantOfSpace},
        {"PLANET_MOVE_ALREADY_RESERVED", IsReserved},
        {"DM_IN_DEBRIS_FIELD_EVENT_NOT_RUNNING", IsTooEarlyForDarkMatter},
        {"BIRTHDAY_PLANET_EVENT_NOT_RUNNING", IsTooEarlyForBirthday},
    };
    return rules;
}

/// Settlers and expeditions need a place where nobody is. All other fleets have to find something there.
void RequirePresence(const Voyage& voyage) {
    const bool isSpace = voyage.To.At.Position == kDeepSpace && voyage.To.Type == "planet";
    const bool isThere = voyage.To.Type == "debris" ? voyage.In.Galaxy.Debris.contains(voyage.To.At)
                                                    : IsOwn(voyage) || OwnerOf(voyage) || isSpace;
    const bool seeksNobody = voyage.Mission == kColonization || voyage.Mission == kExpedition;
    if (!isThere && (!seeksNobody || voyage.To.Type != "planet")) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "SpaceObject"}}};
    }
}

bool IsOffered(const Voyage& voyage) {
    const bool isSpace = voyage.To.At.Position == kDeepSpace;
    const bool isFree = !IsOwn(voyage) && !OwnerOf(voyage);
    const bool isPlaceRight =
        voyage.To.Type == "debris"        ? voyage.Mission == kRecycling
        : voyage.Mission == kExpedition   ? isSpace
        : voyage.Mission == kColonization ? isFree && !isSpace
        : voyage.Mission == kUnionAttack  ? voyage.UnionId != 0
                                          : !isFree;
    return isPlaceRight &&
           std::ranges::none_of(RulesOfMissions(), [&](const Rule& rule) { return rule.Forbids(voyage); });
}

}  // namespace

std::int64_t AstrophysicsToSettle(const Place& place) {
    const std::int64_t fromEdge = std::min(place.Position, kDeepSpace - place.Position);
    return 2 * std::max<std::int64_t>(5 - fromEdge, 0);
}

void RequirePossible(const Voyage& voyage) {
    if (voyage.In.Planets.AreAsleep) {
        throw Refusal{403, {"VACATION_MODE"}};
    }
    if (!IsOutOfRange(voyage) && FitsType(voyage)) {
        RequirePresence(voyage);
    }
    if (voyage.UnionId && !UnionOf(voyage)) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "FleetUnion"}}};
    }
    Require(RulesOfMissions(), voyage);
    Require(RulesOfSending(), voyage);
}

std::vector<int> MissionsFor(const Voyage& voyage) {
    std::vector<int> offered;
    for (const auto& mission : Missions()) {
        Voyage each = voyage;
        each.Mission = mission.Id;
        if (IsOffered(each)) {
            offered.push_back(mission.Id);
        }
    }
    // Clients propose the first one, which is no attack on a friend.
    if (const Neighbour* owner = OwnerOf(voyage); owner && IsFriend(voyage.In, *owner)) {
        std::ranges::stable_partition(offered, [](int mission) { return !MissionOf(mission).IsHostile; });
    }
    return offered;
}

void RequireTarget(const Voyage& voyage) {
    const Json& limits = voyage.In.StaticData.Settings.at("galaxy");
    const auto& [galaxy, system, position] = voyage.To.At;
    const char* missing =
        galaxy < 1 || galaxy > limits.at("maxGalaxy")                    ? "Galaxy"
        : system < 1 || system > limits.at("maxSystem")                  ? "System"
        : position < 1 || position > kDeepSpace                          ? "Position"
        : voyage.To.Type == "moon" && !IsOwn(voyage) && !OwnerOf(voyage) ? "SpaceObject"
        : voyage.To.Type == "debris" && !voyage.In.Galaxy.Debris.contains(voyage.To.At)
            ? "SpaceObject"
            : nullptr;
    if (missing) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", missing}}};
    }
    Require(RulesOfTargets(), voyage);
    // A free place only takes settlers, and debris only ships that gather it.
    Voyage only = voyage;
    only.Mission = voyage.To.Type == "debris" ? kRecycling : kColonization;
    const bool isFree = voyage.To.At.Position != kDeepSpace && !IsOwn(voyage) && !OwnerOf(voyage);
    if ((isFree || voyage.To.Type == "debris") && LacksShipType(only)) {
        throw Refusal{409, {"SHIP_TYPES_REQUIRED"}, NeededShips(only)};
    }
}

bool IsBashingLimitReached(const World& world, const Spot& spot) {
    constexpr int kLimit = 6;
    const auto [first, last] = world.Plans.Attacks.equal_range(spot);
    return std::count_if(first, last, [&](const auto& attack) {
        return attack.second > world.Planets.Now - std::chrono::hours(24);
    }) >= kLimit;
}

}  // namespace zorna::practice
