#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

enum class LifeformTierTypes;
enum class LifeformTypes;

}  // namespace zorna

namespace zorna::v2 {

/// The share of a planet's population that a tier of its research has, in percent of the tier before.
struct LifeformTier {
    LifeformTierTypes Tier{};
    double PopulationPercentage = 0;
    bool operator==(const LifeformTier&) const = default;
};

/// The lifeform that lives on a planet.
struct Lifeform {
    LifeformTypes Type{};
    std::vector<LifeformTier> Tiers;
    bool operator==(const Lifeform&) const = default;
};

}  // namespace zorna::v2

namespace zorna {

template <>
const RecordTable& Wire<v2::Lifeform>();

}  // namespace zorna
