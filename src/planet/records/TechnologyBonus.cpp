#include "planet/records/TechnologyBonus.h"

#include <cmath>

#include "api/staticdata/IdConverters.h"
#include "core/json/Record.h"

namespace zorna {

bool TechnologyBonus::BonusSource::operator==(const BonusSource& other) const {
    constexpr double kEpsilon = 1e-15;
    return std::abs(ResearchBonus - other.ResearchBonus) < kEpsilon &&
           CharacterClassBonus == other.CharacterClassBonus && AllianceClassBonus == other.AllianceClassBonus &&
           LifeFormBonus == other.LifeFormBonus;
}

template <>
const RecordTable& Wire<RapidFire::RapidFireEffect>() {
    using T = RapidFire::RapidFireEffect;
    static const RecordTable table = TableFor<T>({
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"value", &T::Value},
        {"percentage", &T::Percentage, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<RapidFire>() {
    static const RecordTable table =
        TableFor<RapidFire>({{"against", &RapidFire::Against}, {"from", &RapidFire::From}});
    return table;
}

template <>
const RecordTable& Wire<TechnologyBonus::BonusSource>() {
    using T = TechnologyBonus::BonusSource;
    static const RecordTable table = TableFor<T>({
        {"research", &T::ResearchBonus},
        {"characterClass", &T::CharacterClassBonus},
        {"allianceClass", &T::AllianceClassBonus},
        {"lifeform", &T::LifeFormBonus},
    });
    return table;
}

template <>
const RecordTable& Wire<TechnologyBonus::BonusEffect>() {
    using T = TechnologyBonus::BonusEffect;
    static const RecordTable table =
        TableFor<T>({{"baseValue", &T::BaseValue}, {"value", &T::Value}, {"bonus", &T::TechBonus}});
    return table;
}

template <>
const RecordTable& Wire<TechnologyBonus>() {
    using T = TechnologyBonus;
    static const RecordTable table = TableFor<T>({
        {"integralStructure", &T::IntegralStructure},
        {"shieldStrength", &T::ShieldStrength},
        {"attackStrength", &T::AttackStrength},
        {"speed", &T::Speed},
        {"cargoCapacity", &T::CargoCapacity},
        {"fuelConsumption", &T::FuelConsumption},
        {"rapidfire", &T::RapidFire},
    });
    return table;
}

}  // namespace zorna
