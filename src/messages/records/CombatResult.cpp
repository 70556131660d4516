#include "messages/records/CombatResult.h"

#include <algorithm>

#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"

namespace zorna {
namespace Combat {
namespace {

std::int64_t FigureOf(const std::vector<SideFigure>& figures, CombatSide side) {
    const auto found = std::ranges::find(figures, side, &SideFigure::Side);
    return found == figures.end() ? 0 : found->Value;
}

}  // namespace

std::int64_t Result::UnitsLost(CombatSide side) const { return FigureOf(TotalValueOfUnitsLost, side); }
std::int64_t Result::HonorPoints(CombatSide side) const { return FigureOf(Honor, side); }

}  // namespace Combat

using namespace Combat;

template <>
const RecordTable& Wire<LootResource>() {
    using T = LootResource;
    static const RecordTable table = TableFor<T>({{"resource", &T::Resource}, {"amount", &T::Amount, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<Loot>() {
    static const RecordTable table =
        TableFor<Loot>({{"percentage", &Loot::Percentage, SkipNull()}, {"resources", &Loot::Resources}});
    return table;
}

template <>
const RecordTable& Wire<DebrisResource>() {
    using T = DebrisResource;
    static const RecordTable table = TableFor<T>({
        {"resource", &T::Resource},
        {"total", &T::Total, SkipNull()},
        {"recycled", &T::Recycled, SkipNull()},
        {"remaining", &T::Remaining, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<Debris>() {
    static const RecordTable table = TableFor<Debris>({
        {"resources", &Debris::Resources},
        {"requiredShips", &Debris::RequiredShips},
        {"shipsUsedForRecycling", &Debris::ShipsUsedForRecycling},
        {"totalRequiredShips", &Debris::TotalRequiredShips},
    });
    return table;
}

template <>
const RecordTable& Wire<SideFigure>() {
    using T = SideFigure;
    // Losses and honour travel under names of their own.
    static const RecordTable table =
        TableFor<T>({{"side", &T::Side}, {"value", &T::Value, SkipNull()}, {"points", &T::Value, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<Moon>() {
    static const RecordTable table =
        TableFor<Moon>({{"chance", &Moon::Chance, SkipNull()}, {"size", &Moon::Size, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<TacticalRetreat>() {
    using T = TacticalRetreat;
    static const RecordTable table = TableFor<T>({{"by", &T::By}, {"supremacy", &T::Supremacy, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<Result>() {
    using T = Result;
    static const RecordTable table = TableFor<T>({
        {"winner", &T::Winner},
        {"loot", &T::Loot},
        {"debris", &T::Debris},
        {"totalValueOfUnitsLost", &T::TotalValueOfUnitsLost},
        {"deathStarDestroyed", &T::DeathStarDestroyed, SkipNull()},
        {"repairedTechnologies", &T::RepairedTechnologies},
        {"moonCreation", &T::MoonCreation},
        {"honor", &T::Honor},
        {"tacticalRetreat", &T::TacticalRetreat},
    });
    return table;
}

}  // namespace zorna
