#include "practice/game/planets/LevelTables.h"

#include <cmath>

#include "practice/game/fleets/Wrecks.h"
#include "practice/game/lifeforms/Gifts.h"
#include "practice/game/planets/Amounts.h"
#include "practice/game/planets/Economy.h"
#include "practice/game/planets/Yields.h"
#include "practice/game/staticdata/Resources.h"

namespace zorna::practice {
namespace {

Json AmountsOf(const Technology& technology, const std::vector<Yield>& yields, std::int64_t level) {
    Json amounts = Json::array();
    for (const Yield& yield : yields) {
        if (yield.Technology == technology.Id) {
            amounts.push_back({{"resource", yield.Resource}, {"amount", std::llround(yield.At(level))}});
        }
    }
    return amounts;
}

Json StoragesOf(const Seat& seat, const Planet& planet, const Technology& technology, std::int64_t level) {
    Json storages = Json::array();
    for (const Resource& resource : AllResources()) {
        if (StorageOf(resource.Type, technology.Lifeform) == technology.Id) {
            storages.push_back({{"type", "resource"}, {"resource", resource.Type},
                {"amount", std::llround(CapacityOn(seat, planet, resource.Type, level))}});
        }
    }
    if (technology.Id == kSilo) {
        storages.push_back({{"type", "missile"}, {"resource", "missile"}, {"amount", 10 * level}});
    }
    return storages;
}

/// An effect with its percentage, which stands where the effect has a null.
Json Filled(Json effect, std::int64_t percentage) {
    if (effect.is_null()) {
        return percentage;
    }
    if (effect.is_structured()) {
        for (Json& part : effect) {
            part = Filled(std::move(part), percentage);
        }
    }
    return effect;
}

Json RowOf(const Seat& seat, const Planet& planet, const Technology& technology, std::int64_t level) {
    Json row = Filled(technology.Effect, GiftAt(technology, level));
    row["level"] = level;
    row["production"] = AmountsOf(technology, ProductionsOf(seat, planet), level);
    row["consumption"] = AmountsOf(technology, Consumptions(), level);
    row["storageCapacity"] = StoragesOf(seat, planet, technology, level);
    if (technology.Id == kRepairDock) {
        row["wrackFieldRepairPercentage"] = RepairableAt(level);
    } else if (technology.Id == kAstrophysics) {
        row["colonies"] = ColoniesAt(level);
        row["expeditions"] = ExpeditionsAt(level);
    }
    return row;
}

}  // namespace

Json LevelsOf(
    const Seat& seat, const Planet& planet, const Technology& technology, std::int64_t first, std::int64_t count) {
    Json rows = Json::array();
    for (std::int64_t level = first; level < first + count; ++level) {
        rows.push_back(RowOf(seat, planet, technology, level));
    }
    return {{"techID", technology.Id}, {"currentLevel", first}, {"type", technology.Type}, {"levels", rows}};
}

std::int64_t ColoniesAt(std::int64_t level) { return (level + 1) / 2; }

std::int64_t ExpeditionsAt(std::int64_t level) {
    return static_cast<std::int64_t>(std::sqrt(static_cast<double>(level)));
}

}  // namespace zorna::practice
