#pragma once

#include <memory>

#include "core/json/JsonForm.h"

namespace zorna {

namespace Static {
struct Technology;
}

/// Which units a unit shoots at more than once, and which do so to it.
struct RapidFire {
    struct RapidFireEffect {
        std::shared_ptr<const Static::Technology> Technology;
        std::int32_t Value = 0;
        float Percentage = 0;
        bool operator==(const RapidFireEffect&) const = default;
    };

    std::vector<RapidFireEffect> Against;
    std::vector<RapidFireEffect> From;
    bool operator==(const RapidFire&) const = default;
};
template <>
const RecordTable& Wire<RapidFire>();

/// The values of a unit, with what research, classes and lifeforms add to them.
struct TechnologyBonus {
    /// How much each source adds.
    struct BonusSource {
        double ResearchBonus = 0;
        std::optional<double> CharacterClassBonus;
        std::optional<double> AllianceClassBonus;
        std::optional<double> LifeFormBonus;
        bool operator==(const BonusSource& other) const;
    };
    struct BonusEffect {
        std::int64_t BaseValue = 0;
        /// The value with all bonuses.
        std::int32_t Value = 0;
        BonusSource TechBonus;
        bool operator==(const BonusEffect&) const = default;
    };

    std::optional<BonusEffect> IntegralStructure;
    std::optional<BonusEffect> ShieldStrength;
    std::optional<BonusEffect> AttackStrength;
    std::optional<BonusEffect> Speed;
    std::optional<BonusEffect> CargoCapacity;
    std::optional<BonusEffect> FuelConsumption;
    std::optional<zorna::RapidFire> RapidFire;
    bool operator==(const TechnologyBonus&) const = default;
};
template <>
const RecordTable& Wire<TechnologyBonus::BonusSource>();
template <>
const RecordTable& Wire<TechnologyBonus::BonusEffect>();
template <>
const RecordTable& Wire<TechnologyBonus>();

}  // namespace zorna
