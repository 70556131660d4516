/*
 * Works out how strong, fast and roomy ships and defences are. The table kValues ties each value
 * to its names, its research and its lifeform gift, and Effect runs a unit through one row of it.
 * ValueOf, BonusesOf and CombatDetailsOf differ only in which units and rows they ask for and how
 * they name the results, so a change in Effect reaches all three. Rapid fire comes from a table of
 * its own and is not altered by any bonus.
 */
#include "practice/game/planets/UnitValues.h"

#include <algorithm>

#include "core/enums/Technologies.h"
#include "practice/World.h"
#include "practice/game/Perks.h"
#include "practice/game/lifeforms/Gifts.h"

namespace zorna::practice {
namespace {

struct Value {
    const char* Bonus;   ///< its name in the bonuses
    const char* Detail;  ///< its name in the combat details
    const char* Base;
    int Research;
    double Share;      ///< what each level of the research adds
    const char* Gift;  ///< what lifeforms change it with, and its name there
    const char* InGift;
};
// In the last row the share is 0, so research adds nothing to the fuel, whatever level is found
// for id 0.
constexpr Value kValues[] = {
    {"integralStructure", "structuralIntegrity", "baseStructuralIntegrity", 111, 0.1, "baseStatBoost", "armor"},
    {"shieldStrength", "shieldStrength", "baseShieldStrength", 110, 0.1, "baseStatBoost", "shield"},
    {"attackStrength", "attackStrength", "baseAttackStrength", 109, 0.1, "baseStatBoost", "weapon"},
    {"speed", "speed", "baseSpeed", 115, 0.1, "baseStatBoost", "speed"},
    {"cargoCapacity", "cargoCapacity", "baseCargoCapacity", 114, 0.05, "baseStatBoost", "cargo"},
    {"fuelConsumption", "fuelConsumption", "baseFuelCapacity", 0, 0, "shipFuelConsumptionReduction", "percentage"},
};

// The name must be one from the Detail column, such as "structuralIntegrity" and not
// "integralStructure". The result of the search is dereferenced without a check, so an unknown
// name is not allowed.
const Value& Named(std::string_view detail) {
    return *std::ranges::find(kValues, detail, [](const Value& each) { return std::string_view(each.Detail); });
}

/// How many times in a row a unit shoots at another one.
struct Rapid {
    int From;
    int Against;
    int Shots;
};
// The first row reads: unit 205 shoots 3 times in a row at unit 202. Pairs that are not listed
// have no rapid fire.
constexpr Rapid kRapidFire[] = {
    {205, 202, 3},
    {206, 204, 5},
    {206, 401, 8},
    {207, 219, 4},
    {211, 401, 15},
    {211, 402, 15},
    {211, 403, 8},
    {213, 215, 2},
    {214, 207, 25},
    {214, 213, 5},
    {215, 206, 4},
    {215, 207, 6},
    {218, 207, 6},
    {219, 204, 3},
};

/// What the player's class adds to a value.
double ClassShare(const World& world, const Technology& unit, std::string_view value) {
    // Civil ships can gain speed and all other units can change their fuel consumption; the
    // remaining values get 0 from the class.
    const bool isCivil = std::ranges::count(unit.SubTypes, "Civil") > 0;
    return value == "speed" && isCivil ? PerksOf(world, Perk::CivilSpeed)
           : value == "fuelConsumption" && !isCivil
               ? PerksOf(world, Perk::WarFuel)
               : 0;
}

Json Effect(const World& world, const Planet& planet, const Technology& unit, const Value& value) {
    // Throws when the unit lacks this value, so callers check for it first.
    const double base = unit.Values.at(value.Base);
    const double research =
        std::round(base * value.Share * static_cast<double>(world.Planets.Level(planet, value.Research)));
    const double gifts = GiftsOf(world, planet, value.Gift, {{"technologyId", unit.Id}, {value.InGift, nullptr}});
    // Gifts are a factor around 1 and work on base and research together. With base 1000, share
    // 0.1 and research level 5, research adds 500; a factor of 1.02 then adds 30. A factor below
    // 1, as for less fuel, gives a negative part.
    const double lifeform = std::round((base + research) * (gifts - 1));
    const double usual = base + research + lifeform;
    // Class and alliance are both taken from the same sum, so they do not multiply each other. In
    // the example, a class share of 0.2 adds 306 to 1530 and the value is 1836.
    const double byClass = std::round(usual * ClassShare(world, unit, value.Bonus));
    const double byAlliance =
        std::string_view(value.Bonus) == "cargoCapacity" ? std::round(usual * PerksOf(world, Perk::Holds)) : 0;
    return {{"baseValue", std::llround(base)}, {"value", std::llround(usual + byClass + byAlliance)},
        {"bonus", {{"research", research}, {"characterClass", byClass}, {"allianceClass", byAlliance},
                      {"lifeform", lifeform}}}};
}

// The two member pointers choose the reading direction, so one table serves both "against" and
// "from".
Json RapidFire(const Technology& unit, int Rapid::* self, int Rapid::* other) {
    Json effects = Json::array();
    for (const Rapid& rapid : kRapidFire) {
        if (rapid.*self == unit.Id) {
            // The percentage is the chance to shoot again, to one decimal: 3 shots give 66.7, 5
            // give 80. The 1.0 keeps the division from being done in whole numbers.
            effects.push_back({{"technologyId", rapid.*other}, {"value", rapid.Shots},
                {"percentage", std::round(1000 * (1 - 1.0 / rapid.Shots)) / 10}});
        }
    }
    return effects;
}

}  // namespace

std::int64_t ValueOf(const World& world, const Planet& planet, const Technology& unit, std::string_view detail) {
    const Value& value = Named(detail);
    return unit.Values.contains(value.Base) ? Effect(world, planet, unit, value).at("value").get<std::int64_t>() : 0;
}

double BaseValueOf(const Technology& unit, std::string_view detail) {
    return unit.Values.value(Named(detail).Base, 0.0);
}

Json BonusesOf(const World& world, const Planet& planet, const Technology& unit) {
    Json bonuses = Json::object();
    for (const Value& value : kValues) {
        if (unit.Values.contains(value.Base)) {
            bonuses[value.Bonus] = Effect(world, planet, unit, value);
        }
    }
    bonuses["rapidfire"] = {{"against", RapidFire(unit, &Rapid::From, &Rapid::Against)},
        {"from", RapidFire(unit, &Rapid::Against, &Rapid::From)}};
    return bonuses;
}

Json CombatDetailsOf(const World& world, const Planet& planet) {
    Json details = Json::array();
    for (const Technology& unit : AllTechnologies()) {
        if (!IsUnit(unit) || planet.Level(unit.Id) == 0) {
            continue;
        }
        Json detail{{"technologyId", unit.Id}};
        for (const Value& value : kValues) {
            // A value the unit lacks is given as 0, so each entry has the same keys. BonusesOf
            // leaves such values out instead.
            detail[value.Detail] =
                unit.Values.contains(value.Base) ? Effect(world, planet, unit, value).at("value") : Json(0);
        }
        details.push_back(std::move(detail));
    }
    return details;
}

}  // namespace zorna::practice
