#include "practice/game/planets/LevelTables.h"

#include <cmath>

#include "practice/game/planets/Amounts.h"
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

Json StoragesOf(const Technology& technology, std::int64_t level) {
    Json storages = Json::array();
    for (const Resource& resource : AllResources()) {
        if (StorageOf(resource.Type, technology.Lifeform) == technology.Id) {
            storages.push_back({{"type", "resource"}, {"resource", resource.Type},
                {"amount", std::llround(CapacityAt(resource.Type, level))}});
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

Json RowOf(const Technology& technology, std::int64_t level) {
    Json row = Filled(technology.Effect, technology.Share * level);
    row["level"] = level;
    row["production"] = AmountsOf(technology, Productions(), level);
    row["consumption"] = AmountsOf(technology, Consumptions(), level);
    row["storageCapacity"] = StoragesOf(technology, level);
    if (technology.Id == kRepairDock) {
        row["wrackFieldRepairPercentage"] = 30 + 1.5 * static_cast<double>(level);
    } else if (technology.Id == kAstrophysics) {
        row["colonies"] = (level + 1) / 2;
        row["expeditions"] = static_cast<int>(std::sqrt(level));
    }
    return row;
}

}  // namespace

Json LevelsOf(const Technology& technology, std::int64_t first, std::int64_t count) {
    Json rows = Json::array();
    for (std::int64_t level = first; level < first + count; ++level) {
        rows.push_back(RowOf(technology, level));
    }
    return {{"techID", technology.Id}, {"currentLevel", first}, {"type", technology.Type}, {"levels", rows}};
}

}  // namespace zorna::practice
